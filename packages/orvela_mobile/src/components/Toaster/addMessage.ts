type MessageReceiver = (message: string) => void;

let receiver: MessageReceiver | undefined;

/** Shows a toast. */
export function addMessage(message: string) {
  if (!receiver) throw new Error("Attempted to show a toast message without a Toaster mounted");
  receiver(message);
}

/** Called by the `Toaster` when it is mounted. Returns the function that ends the delivery. */
export function receiveMessages(newReceiver: MessageReceiver) {
  receiver = newReceiver;
  return () => {
    if (receiver === newReceiver) receiver = undefined;
  };
}
