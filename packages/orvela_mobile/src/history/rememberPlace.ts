import { history } from "./index";

/**
 * Gives a question for whatever goes on after an answer: is the user still where this began?
 *
 *     const isStillHere = rememberPlace();
 *     await building.destroy({ wait: true });
 *     if (isStillHere()) history.goBack();
 *
 * The entry of the history tells, not the page: when the connection is lost a message takes the page's place, and
 * whoever waits there has gone nowhere.
 */
export function rememberPlace(): () => boolean {
  const entry = history.location;
  return () => history.location === entry;
}
