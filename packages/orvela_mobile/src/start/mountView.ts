import type { ReactNode } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";

/** Replaces the document's content by `view`. Renders synchronously, since the launch navigates right afterwards. */
export function mountView(view: ReactNode): void {
  const element = document.createElement("div");
  element.id = "root";
  document.body.replaceChildren(element);
  flushSync(() => createRoot(element).render(view));
}
