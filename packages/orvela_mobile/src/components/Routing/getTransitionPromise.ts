import { sleep } from "ov-components/utils/sleep";

/** Resolved unless pages are sliding. */
let transition = Promise.resolve();

/**
 * Settles once the view has taken in the navigation that the caller has just made, and the pages have come to
 * rest. Server replies, the parsing of collections and the pressed look of what navigates wait for it.
 */
export const getTransitionPromise = () => sleep(0).then(() => transition);

/** Lets all of them wait until the function that it returns is called. */
export function beginTransition(): () => void {
  let end = () => {};
  transition = new Promise((resolve) => {
    end = resolve;
  });
  return end;
}
