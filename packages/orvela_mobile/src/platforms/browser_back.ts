const GUARD = "back press";

/**
 * Lets the app handle the browser's Back button, since the browser doesn't know the app's history. For the browser
 * there are only two entries: the page, and a dummy entry after it. Back leads from the dummy to the page, and this
 * function then returns to the dummy. `answer` handles the press and returns whether to leave the app instead.
 */
export function takeOverBrowserBack(answer: () => { leaves: boolean }) {
  const { history } = window;
  const isGuarded = () => history.state === GUARD;

  const guard = () => {
    // Adds the dummy entry only during a user gesture, since browsers skip entries that were added without one.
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
