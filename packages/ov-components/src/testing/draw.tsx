import type { ReactNode } from "react";
import { flushSync } from "react-dom";
import { createRoot, type Root } from "react-dom/client";
import { afterEach } from "vitest";

const drawn: { element: HTMLElement; root: Root }[] = [];

/** Renders a view on the page and removes it after the test. */
export function draw(view: ReactNode) {
  const element = document.body.appendChild(document.createElement("div"));
  const root = createRoot(element);
  const redraw = (newView: ReactNode) => flushSync(() => root.render(newView));
  drawn.push({ element, root });
  redraw(view);
  return { element, redraw };
}

afterEach(() => {
  for (const { element, root } of drawn.splice(0)) {
    root.unmount();
    element.remove();
  }
});
