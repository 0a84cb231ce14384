import { Store } from "orvela_mobile/flux_like/store";

type MessageReceiver = (message: string, isPrivate: boolean) => void;

let receiver: MessageReceiver | undefined;

/**
 * Shows a toast. Private messages wait while the app lock is shown. By default, messages of the signed-in app are
 * private.
 */
export function addMessage(message: string, isPrivate = Boolean(Store.appState?.userAuthenticated)) {
  if (!receiver) throw new Error("Attempted to show a toast message without a Toaster mounted");
  receiver(message, isPrivate);
}

/** Called by the `Toaster` to receive all messages. Returns a function that removes the receiver. */
export function receiveMessages(newReceiver: MessageReceiver) {
  receiver = newReceiver;
  return () => {
    if (receiver === newReceiver) receiver = undefined;
  };
}
