import { sleep } from "ov-components/utils/sleep";

/**
 * Settles once the view has taken in the navigation that the caller has just made. Server replies, the
 * parsing of collections and the pressed look of what navigates wait for it. Pages change at once in this
 * app, so that is one turn of the timer.
 */
export const getTransitionPromise = () => sleep(0);
