import { useLayoutEffect } from "react";

/** Blurs the page behind an overlay while this component is mounted. */
export function BlurRoot() {
  useLayoutEffect(() => {
    const root = document.querySelector<HTMLElement>("body > #root");
    if (!root) return;
    const { filter } = root.style;
    root.style.filter = `${filter} blur(5px)`.trim();
    return () => {
      root.style.filter = filter;
    };
  }, []);
  return null;
}
