import { history } from "./index";

/**
 * Returns a function that tells whether the user is still on the same page. Ask it after an `await`, before
 * navigating:
 *
 *     const isStillHere = rememberPlace();
 *     await building.destroy({ wait: true });
 *     if (isStillHere()) history.goBack();
 *
 * It compares entries of the history, not components: a lost connection unmounts the page, though its user is still
 * there.
 */
export function rememberPlace(): () => boolean {
  const entry = history.location;
  return () => history.location === entry;
}
