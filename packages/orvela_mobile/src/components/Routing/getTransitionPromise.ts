import { sleep } from "ov-components/utils/sleep";

/** A promise that is pending during a page transition. */
let transition = Promise.resolve();

/**
 * Resolves after the current navigation was rendered and the page transition has ended. Server replies, the parsing
 * of collections and the pressed look of tapped elements wait for this promise.
 */
export const getTransitionPromise = () => sleep(0).then(() => transition);

/** Starts a transition. Returns a function that ends it. */
export function beginTransition(): () => void {
  let end = () => {};
  transition = new Promise((resolve) => {
    end = resolve;
  });
  return end;
}
