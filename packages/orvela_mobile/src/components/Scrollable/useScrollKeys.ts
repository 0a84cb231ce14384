import { useIsLargeAppLayout } from "ov-components/AppContainerBreakpointProvider";
import { useEffect } from "react";

const SCROLL_KEYS = ["ArrowUp", "ArrowDown", "PageUp", "PageDown", "Home", "End", " "];

/** Browsers scroll what has the focus. A page that has just opened hasn't, so the first key gives it to the page. */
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

/** The entry that led to the page keeps the focus, and Space would press it again. */
function isLeftInMenu(key: string, focused: Element) {
  return key !== " " && !focused.closest("main, .mounted-on-body");
}
