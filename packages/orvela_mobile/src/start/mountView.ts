import type { ReactNode } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";

/** Replaces the page by the view, drawn before this returns: what follows the launch navigates at once. */
export function mountView(view: ReactNode): void {
  const element = document.createElement("div");
  element.id = "root";
  document.body.replaceChildren(element);
  flushSync(() => createRoot(element).render(view));
}
