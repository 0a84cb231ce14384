import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { BackButtonListener } from "ov-components/BackButtonResponder";

/**
 * Loads data for something that is opened next. Resolves with undefined if the user leaves the page meanwhile, and at
 * once if they press the phone's Back button.
 */
export async function readUntilBack<Answer>(
  read: () => Promise<Answer> | undefined,
): Promise<Answer | undefined> {
  const isStillHere = rememberPlace();
  let cancel = () => {};
  const cancelled = new Promise<undefined>((resolve) => {
    cancel = () => resolve(undefined);
  });
  const responder = BackButtonListener.getSingleton()?.registerResponderCallback(() => {
    const handled = isStillHere();
    if (handled) cancel();
    return { handled };
  }, true);
  try {
    const answer = await Promise.race([read(), cancelled]);
    return isStillHere() ? answer : undefined;
  } finally {
    responder?.unregister();
  }
}
