import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { useChanges, useListChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { lazy, Suspense } from "react";

/** Loaded on demand, since the server rarely asks anything. */
const ChoicesBanner = lazy(() =>
  import("./ChoicesBanner").then((module) => ({ default: module.ChoicesBanner })),
);

/** Questions from the server to the user, below the app bar of every page. Hidden while the app lock is shown. */
export function ChoicesBannerContainer() {
  const appState = useStore("appState");
  const choices = useStore("session")?.get("choices");
  const isOpeningRequested = useStore("forceChoiceDialogOpen");
  useChanges(appState, "change:userAuthenticated");
  useListChanges(choices);
  if (!appState?.userAuthenticated || !choices?.length) return null;

  return (
    <ErrorHandler>
      <Suspense fallback={null}>
        <ChoicesBanner
          choices={[...choices]}
          isOpeningRequested={isOpeningRequested}
          onDismiss={() => {
            setValueAtPath("forceChoiceDialogOpen", false);
            // Loads the server's questions again, since the user may have answered one.
            choices.fetch();
          }}
        />
      </Suspense>
    </ErrorHandler>
  );
}
