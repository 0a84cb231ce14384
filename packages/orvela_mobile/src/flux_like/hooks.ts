import type { Emitter } from "orvela_mobile/framework/emitter";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { useCallback, useSyncExternalStore } from "react";
import { getValueAtPath, listenToPath, type StorePath, stopListeningToPath, type ValueAt } from "./store";

/** The value at a store path; draws again when exactly this path is written. */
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

/** Draws again whenever the model or collection raises one of the events; without a model nothing is followed. */
export function useChanges(model: Emitter | null | undefined, ...events: string[]): void {
  useDebouncedChanges(model, events, undefined);
}

/** As `useChanges`, but draws a burst of events once, after `quietTime` milliseconds without another. */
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

/** Draws again when anything about a list or its members changed, once they have been quiet for `quietTime`. */
export function useListChanges(collection: Emitter | null | undefined, quietTime = 0): void {
  useDebouncedChanges(collection, LIST_EVENTS, quietTime);
}
