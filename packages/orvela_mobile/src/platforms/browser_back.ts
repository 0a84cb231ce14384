const GUARD = "back press";

/**
 * Turns the browser's Back into a Back press of the app, whose history the browser doesn't know. The browser has two
 * entries only: the page, and a dummy on top that each press removes and this adds again. `answer` handles the press
 * and says whether to leave the page after all.
 */
export function takeOverBrowserBack(answer: () => { leaves: boolean }) {
  const { history } = window;
  const isGuarded = () => history.state === GUARD;

  const guard = () => {
    // Browsers skip entries that a page has added without a user gesture.
    const isAsked = navigator.userActivation?.isActive ?? true;
    if (isAsked && !isGuarded()) history.pushState(GUARD, "");
  };
  window.addEventListener("pointerup", guard, true);
  window.addEventListener("keydown", guard, true);

  window.addEventListener("popstate", () => {
    if (isGuarded()) return;
    if (answer().leaves) history.back();
    else history.forward();
  });
}
