import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { useChanges, useListChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { lazy, Suspense } from "react";

/** Fetched when there is a choice: the server seldom asks anything. */
const ChoicesBanner = lazy(() =>
  import("./ChoicesBanner").then((module) => ({ default: module.ChoicesBanner })),
);

/** What the server asks the user, under the top bar of every page. It waits until the app lock is passed. */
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
            // A choice stays until the server no longer lists it.
            choices.fetch();
          }}
        />
      </Suspense>
    </ErrorHandler>
  );
}
