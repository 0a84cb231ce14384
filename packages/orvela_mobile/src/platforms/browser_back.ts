const GUARD = "back press";

/**
 * Makes the browser's Back a press of the app's own. The app's history is no business of the browser, which knows two
 * entries only: the page, and a guard on top of it that each press uses up. `answer` says whether the press shall
 * leave the page after all.
 */
export function takeOverBrowserBack(answer: () => { leaves: boolean }) {
  const { history } = window;
  const isGuarded = () => history.state === GUARD;

  const guard = () => {
    // Browsers pass over a page that made an entry without being asked.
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
