import { Store } from "orvela_mobile/flux_like/store";

type MessageReceiver = (message: string, isPrivate: boolean) => void;

let receiver: MessageReceiver | undefined;

/** Shows a toast. Private ones wait while the app lock is shown; by default those from the signed-in app. */
export function addMessage(message: string, isPrivate = Boolean(Store.appState?.userAuthenticated)) {
  if (!receiver) throw new Error("Attempted to show a toast message without a Toaster mounted");
  receiver(message, isPrivate);
}

/** Called by the `Toaster` to receive messages. Returns a function that ends this. */
export function receiveMessages(newReceiver: MessageReceiver) {
  receiver = newReceiver;
  return () => {
    if (receiver === newReceiver) receiver = undefined;
  };
}
