import { useChanges, useDebouncedChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { ChoicesBanner } from "./ChoicesBanner";

/** What the server asks the user, under the top bar of every page. It waits until the app lock is passed. */
export function ChoicesBannerContainer() {
  const appState = useStore("appState");
  const choices = useStore("session")?.get("choices");
  const isOpeningRequested = useStore("forceChoiceDialogOpen");
  useChanges(appState, "change:userAuthenticated");
  useDebouncedChanges(choices, ["add", "remove", "reset", "sort", "sync", "change"], 0);
  if (!appState?.userAuthenticated || !choices) return null;

  return (
    <ChoicesBanner
      choices={[...choices]}
      isOpeningRequested={isOpeningRequested}
      onDismiss={() => {
        setValueAtPath("forceChoiceDialogOpen", false);
        // A choice stays until the server no longer lists it.
        choices.fetch();
      }}
    />
  );
}
