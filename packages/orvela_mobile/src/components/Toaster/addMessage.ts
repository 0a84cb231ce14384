import { Store } from "orvela_mobile/flux_like/store";

type MessageReceiver = (message: string, isPrivate: boolean) => void;

let receiver: MessageReceiver | undefined;

/** Shows a toast. What the signed-in app says is private, and waits while the app lock is on. */
export function addMessage(message: string, isPrivate = Boolean(Store.appState?.userAuthenticated)) {
  if (!receiver) throw new Error("Attempted to show a toast message without a Toaster mounted");
  receiver(message, isPrivate);
}

/** Called by the `Toaster` when it is mounted. Returns the function that ends the delivery. */
export function receiveMessages(newReceiver: MessageReceiver) {
  receiver = newReceiver;
  return () => {
    if (receiver === newReceiver) receiver = undefined;
  };
}
