import { useIsLargeAppLayout } from "ov-components/AppContainerBreakpointProvider";
import { useEffect } from "react";

const SCROLL_KEYS = ["ArrowUp", "ArrowDown", "PageUp", "PageDown", "Home", "End", " "];

/**
 * Lets keys such as Page Down scroll a page that has just opened. Browsers scroll the focused element, so the first key
 * press focuses the page.
 */
export function useScrollKeys(element: HTMLElement | null) {
  const isMenuBesidePage = useIsLargeAppLayout();

  useEffect(() => {
    if (!element) return;
    function takeKey({ key, target, defaultPrevented }: KeyboardEvent) {
      if (defaultPrevented || !SCROLL_KEYS.includes(key)) return;
      if (target !== document.body && !(isMenuBesidePage && isLeftInMenu(key, target as Element))) return;
      (element as HTMLElement).tabIndex = -1;
      element?.focus({ preventScroll: true });
    }
    window.addEventListener("keydown", takeKey);
    return () => window.removeEventListener("keydown", takeKey);
  }, [element, isMenuBesidePage]);
}

/**
 * Whether the focus is still in the menu, from which the page was opened. Returns false for the space key, which
 * presses the focused menu entry.
 */
function isLeftInMenu(key: string, focused: Element) {
  return key !== " " && !focused.closest("main, .mounted-on-body");
}
