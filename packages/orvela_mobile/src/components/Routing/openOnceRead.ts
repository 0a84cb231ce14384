import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { readUntilBack } from "./readUntilBack";

/**
 * Loads data with a spinner and then opens a page that needs them, unless the user has left the current page or pressed
 * the phone's Back button meanwhile.
 */
export function openOnceRead<Answer>(
  read: () => Promise<Answer> | undefined,
  open: (answer: NonNullable<Answer>) => unknown,
  message?: string,
) {
  const readAndOpen = async () => {
    const answer = await readUntilBack(read);
    if (answer) open(answer);
  };
  Dispatch("RUN_PROMISE_WITH_SPINNER", readAndOpen, message);
}
