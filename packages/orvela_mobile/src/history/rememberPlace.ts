import { history } from "./index";

/**
 * Returns a function that tells whether the user is still on the same page. Call that function after an `await`,
 * before navigating:
 *
 *     const isStillHere = rememberPlace();
 *     await building.destroy({ wait: true });
 *     if (isStillHere()) history.goBack();
 *
 * The function compares entries of the history, since a lost connection unmounts the page although the user hasn't
 * left it.
 */
export function rememberPlace(): () => boolean {
  const entry = history.location;
  return () => history.location === entry;
}
