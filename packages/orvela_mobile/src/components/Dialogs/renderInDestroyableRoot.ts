/** Creates React roots for dialogs that are opened from code and don't belong to a component. */
import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import type { ReactNode } from "react";
import { createRoot } from "react-dom/client";

const destroyByKey = new Map<string, () => void>();
let generatedKeys = 0;

/**
 * Renders the result of `renderCallback` synchronously in a new React root. The callback gets a function that removes
 * the root. The content can't use contexts of the page.
 */
export function renderInDestroyableRoot(
  renderCallback: (destroy: () => void) => ReactNode,
  dialogKey?: string,
) {
  const key = dialogKey || String(generatedKeys++);
  if (destroyByKey.has(key)) {
    throw new Error(`Attempted to show a dialog with key '${key}' that already exists`);
  }
  if (!document.body) {
    throw new Error("Attempted to call renderInDestroyableRoot without a document.body");
  }

  const element = document.body.appendChild(document.createElement("div"));
  const failures: unknown[] = [];
  const root = createRoot(element, { onUncaughtError: (error) => failures.push(error) });
  const destroy = () => {
    if (!element.isConnected) return;
    element.remove();
    destroyByKey.delete(key);
    // Delayed, since a dialog may close itself while it is being rendered, when React can't unmount its root.
    queueMicrotask(() => root.unmount());
  };
  destroyByKey.set(key, destroy);

  try {
    batchViewUpdates(() => root.render(renderCallback(destroy)));
    if (failures.length > 0) throw failures[0];
  } catch (error) {
    destroy();
    throw error;
  }
}

export function closeDialog(key: string) {
  const destroy = destroyByKey.get(key);
  if (!destroy) throw new Error(`Attempted to close a dialog with key '${key}' that does not exist`);
  destroy();
}

export function closeAllDestroyableDialogs() {
  for (const destroy of [...destroyByKey.values()]) destroy();
}
