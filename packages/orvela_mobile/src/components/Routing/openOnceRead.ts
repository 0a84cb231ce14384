import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";

/**
 * Loads data and then opens a page that needs them, unless the user has left the current page meanwhile. The spinner
 * stays until a promise returned by `open` has settled.
 */
export function openOnceRead<Answer>(
  read: () => Promise<Answer> | undefined,
  open: (answer: NonNullable<Answer>) => unknown,
  message?: string,
) {
  const isStillHere = rememberPlace();
  const readAndOpen = async () => {
    const answer = await read();
    if (answer && isStillHere()) await open(answer);
  };
  Dispatch("RUN_PROMISE_WITH_SPINNER", readAndOpen, message);
}
