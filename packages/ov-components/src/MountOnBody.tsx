import { setOutOfReach } from "ov-components/utils/outOfReach";
import { type ReactElement, useLayoutEffect, useRef } from "react";
import { createRoot, type Root } from "react-dom/client";

interface MountOnBodyProps {
  children?: ReactElement | false | null;
  /**
   * What the user can't reach while the children are shown. "older" stands for the page and the dialogs that were
   * opened earlier, "all" for everything else on the screen.
   */
  covers?: "older" | "all";
  /**
   * Keeps the children usable while a dialog or spinner covers everything else. Needed for toasts, which must be read
   * out and dismissed at any time.
   */
  isNeverCovered?: boolean;
}

interface Layer {
  container: HTMLElement;
  root: Root;
  /** The element that had the focus before a spinner covered the screen. It gets the focus back afterwards. */
  focusedBefore?: Element | null;
}

/**
 * Renders its children above the page, in a separate React root on the body. Unlike in a portal, their events don't
 * bubble to the parent component, so that a form in a dialog never submits the form behind it.
 */
export function MountOnBody({ children, covers, isNeverCovered }: MountOnBodyProps) {
  const layer = useRef<Layer>(null);

  useLayoutEffect(() => {
    if (children) {
      if (!layer.current?.container.isConnected) layer.current = openLayer({ covers, isNeverCovered });
      // Renders the children in a layout effect, so that they change together with the parent. If they changed later,
      // the caret would jump while the user types.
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
    // Removes a dialog whose rendering has failed. It would be empty, but still keep the page below unusable.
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
  // Unmounts the root later, since React can't do so while it renders another root.
  queueMicrotask(() => layer.root.unmount());
}

/** Makes the page and dialogs inert while covered. Otherwise the keyboard and screen readers would reach them. */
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
