import type { Emitter } from "orvela_mobile/framework/emitter";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { useCallback, useSyncExternalStore } from "react";
import { getValueAtPath, listenToPath, type StorePath, stopListeningToPath, type ValueAt } from "./store";

/** Returns the value at a path of the store. Renders the component again when exactly this path is set. */
export function useStore<P extends StorePath>(path: P): ValueAt<P> {
  const subscribe = useCallback(
    (onChange: () => void) => {
      listenToPath(path, onChange);
      return () => stopListeningToPath(path, onChange);
    },
    [path],
  );
  return useSyncExternalStore(subscribe, () => getValueAtPath(path));
}

/** Renders the component again whenever the model or collection raises one of the events. `model` may be undefined. */
export function useChanges(model: Emitter | null | undefined, ...events: string[]): void {
  useDebouncedChanges(model, events, undefined);
}

/**
 * Renders the component again after the model or collection has raised one of the events, as soon as no further event
 * has followed for `quietTime` milliseconds.
 */
export function useDebouncedChanges(
  model: Emitter | null | undefined,
  events: readonly string[],
  quietTime: number | undefined,
): void {
  const names = events.join(" ");
  const subscribe = useCallback(
    (onChange: () => void) => {
      if (!model) return () => {};
      const drawing = createRestartableTimer(onChange);
      const listen = () => (quietTime === undefined ? onChange() : drawing.start(quietTime));
      model.on(names, listen);
      return () => {
        drawing.cancel();
        model.off(names, listen);
      };
    },
    [model, names, quietTime],
  );
  const countEvents = useCallback(() => model?.eventCount, [model]);
  useSyncExternalStore(subscribe, countEvents);
}

const LIST_EVENTS = ["add", "remove", "reset", "sort", "sync", "change"];

/**
 * Renders the component again when a list or one of its members has changed, after `quietTime` milliseconds without
 * another change.
 */
export function useListChanges(collection: Emitter | null | undefined, quietTime = 0): void {
  useDebouncedChanges(collection, LIST_EVENTS, quietTime);
}
