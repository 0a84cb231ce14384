import { type ReactElement, useLayoutEffect, useRef } from "react";
import { createRoot, type Root } from "react-dom/client";

interface Layer {
  container: HTMLElement;
  root: Root;
}

/**
 * Draws its child above the page, in a root of its own on the body: what happens in it reaches no handler of the
 * owner's components, so that a form in a dialog never submits the form behind it.
 */
export function MountOnBody({ children }: { children?: ReactElement | false | null }) {
  const layer = useRef<Layer>(null);

  useLayoutEffect(() => {
    if (children) {
      layer.current ??= openLayer();
      // Inside a layout effect this draws before the owner's update ends, so a typed letter keeps its caret.
      layer.current.root.render(children);
    } else {
      closeLayer(layer.current);
      layer.current = null;
    }
  });

  useLayoutEffect(
    () => () => {
      closeLayer(layer.current);
      layer.current = null;
    },
    [],
  );

  return null;
}

function openLayer(): Layer {
  const container = document.createElement("div");
  container.className = "mounted-on-body";
  document.body.append(container);
  return { container, root: createRoot(container) };
}

function closeLayer(layer: Layer | null) {
  if (!layer) return;
  layer.container.remove();
  // A root can't be unmounted while the owner is being drawn.
  queueMicrotask(() => layer.root.unmount());
}
