import { setOutOfReach } from "ov-components/utils/outOfReach";
import { type ReactElement, useLayoutEffect, useRef } from "react";
import { createRoot, type Root } from "react-dom/client";

interface MountOnBodyProps {
  children?: ReactElement | false | null;
  /** What it lies over and keeps from being used: the page with what was opened before, or everything. */
  covers?: "older" | "all";
  /** For messages, which are read out and dismissed whatever is open. */
  isNeverCovered?: boolean;
}

interface Layer {
  container: HTMLElement;
  root: Root;
  /** Gets the focus back from a layer that had no use for it. */
  focusedBefore?: Element | null;
}

/**
 * Draws its child above the page, in a root of its own on the body: what happens in it reaches no handler of the
 * owner's components, so that a form in a dialog never submits the form behind it.
 */
export function MountOnBody({ children, covers, isNeverCovered }: MountOnBodyProps) {
  const layer = useRef<Layer>(null);

  useLayoutEffect(() => {
    if (children) {
      if (!layer.current?.container.isConnected) layer.current = openLayer({ covers, isNeverCovered });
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

function openLayer({ covers, isNeverCovered }: MountOnBodyProps): Layer {
  const container = document.createElement("div");
  container.className = "mounted-on-body";
  if (covers) container.dataset.covers = covers;
  if (isNeverCovered) container.dataset.neverCovered = "";
  const focusedBefore = covers === "all" ? document.activeElement : null;
  document.body.append(container);
  updateReach();
  const root = createRoot(container, {
    // Nothing is left in it, and what it covers would stay out of reach.
    onUncaughtError(error) {
      closeLayer(layer);
      queueMicrotask(() => {
        throw error;
      });
    },
  });
  const layer = { container, root, focusedBefore };
  return layer;
}

function closeLayer(layer: Layer | null) {
  if (!layer?.container.isConnected) return;
  layer.container.remove();
  updateReach();
  if (document.activeElement === document.body && layer.focusedBefore instanceof HTMLElement) {
    layer.focusedBefore.focus({ preventScroll: true });
  }
  // A root can't be unmounted while the owner is being drawn.
  queueMicrotask(() => layer.root.unmount());
}

/** What is covered gets no touches by itself, but keys and screen readers would still reach it. */
function updateReach() {
  const elements = [...document.body.children].filter((element) => element instanceof HTMLElement);
  const covers = elements.filter(({ dataset }) => dataset.covers);
  const isAllCovered = covers.some(({ dataset }) => dataset.covers === "all");
  const newestCover = elements.indexOf(covers[covers.length - 1]);

  elements.forEach((element, index) => {
    const { covers, neverCovered } = element.dataset;
    const isCovered = isAllCovered ? covers !== "all" : index < newestCover;
    setOutOfReach(element, isCovered && neverCovered === undefined);
  });
}
