import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { BackButtonListener } from "ov-components/BackButtonResponder";

/**
 * Loads data and then opens a page that needs them, unless the user has left the current page or pressed the phone's
 * Back button meanwhile.
 */
export function openOnceRead<Answer>(
  read: () => Promise<Answer> | undefined,
  open: (answer: NonNullable<Answer>) => unknown,
  message?: string,
) {
  const isStillHere = rememberPlace();
  const cancellation = new AbortController();
  const isAwaited = () => isStillHere() && !cancellation.signal.aborted;
  const cancel = () => {
    const handled = isAwaited();
    if (handled) cancellation.abort();
    return { handled };
  };
  const readAndOpen = async () => {
    const responder = BackButtonListener.getSingleton()?.registerResponderCallback(cancel, true);
    try {
      const answer = await read();
      if (answer && isAwaited()) open(answer);
    } finally {
      responder?.unregister();
    }
  };
  Dispatch("RUN_PROMISE_WITH_SPINNER", readAndOpen, message, cancellation.signal);
}
