import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { initialState, type StoreState } from "./initial_state";

/** Keys whose fields have paths of their own. */
type RecordKey =
  | "appState"
  | "kv508Enrollment"
  | "kv508WifiConfiguration"
  | "zephlinEnrollment"
  | "zephlinWifiConfiguration"
  | "locationPolling"
  | "sonavik";

type Field<K extends RecordKey> = K extends "appState"
  ? "currentLocation" | "userAuthenticated" | "inDemoMode" | "isFirstVisit"
  : keyof StoreState[K] & string;

export type StorePath = keyof StoreState | { [K in RecordKey]: `${K}.${Field<K>}` }[RecordKey];

export type ValueAt<P extends StorePath> = P extends keyof StoreState
  ? StoreState[P]
  : P extends `${infer K extends RecordKey}.${infer F}`
    ? F extends keyof NonNullable<StoreState[K]>
      ? NonNullable<StoreState[K]>[F]
      : never
    : never;

type Listener<P extends StorePath> = (value: ValueAt<P>, oldValue: ValueAt<P>) => void;
type AnyRecord = Record<string, unknown>;

/** What is written to the records of the store must not change what it starts with. */
const copy = <Value>(value: Value): Value => (isPlainMap(value) ? { ...value } : value);

const state = Object.fromEntries(
  Object.entries(initialState).map(([key, value]) => [key, copy(value)]),
) as unknown as StoreState;
const listeners = new Map<string, Set<Listener<never>>>();

/** The shared state of the app. Anybody reads it; writes go through `setValueAtPath`. */
export const Store: Readonly<StoreState> = state;

export function getValueAtPath<P extends StorePath>(path: P): ValueAt<P>;
export function getValueAtPath(path: string): unknown {
  return path
    .split(".")
    .reduce<unknown>((level, key) => (level as AnyRecord | null | undefined)?.[key], state);
}

/**
 * Writes one value and tells the listeners of exactly this path. An identical value tells nobody, so
 * hand in a new record or list instead of changing the stored one.
 */
export function setValueAtPath<P extends StorePath>(path: P, value: ValueAt<P>): void {
  if (typeof path !== "string") throw new Error("Attempted to call setValueAtPath with a non-string path");
  const oldValue = getValueAtPath(path);
  if (oldValue === value) return;
  const keys = path.split(".");
  const lastKey = keys.pop() as string;
  let level = state as unknown as AnyRecord;
  for (const key of keys) {
    if (typeof level[key] !== "object" || level[key] === null) level[key] = {};
    level = level[key] as AnyRecord;
  }
  level[lastKey] = value;
  for (const listener of [...(listeners.get(path) ?? [])] as Listener<P>[]) listener(value, oldValue);
}

export function listenToPath<P extends StorePath>(path: P, listener: Listener<P>): void {
  if (typeof listener !== "function") {
    throw new Error(`Attempted to add a listener for ${path} but the callback was not a function`);
  }
  const known = listeners.get(path) ?? new Set();
  listeners.set(path, known.add(listener as Listener<never>));
}

export function stopListeningToPath<P extends StorePath>(path: P, listener: Listener<P>): void {
  const known = listeners.get(path);
  if (!known) {
    throw new Error(`Attempted to stop listening to a path for which no listeners were registered: ${path}`);
  }
  if (!known.delete(listener as Listener<never>)) {
    throw new Error(
      `Attempted to remove a listener callback for path ${path}, but the provided callback was not registered`,
    );
  }
}

/** Puts every key back to its initial value and tells the listeners of keys and of their fields. */
export function resetStore(): void {
  for (const key of Object.keys(state) as (keyof StoreState)[]) {
    if (!(key in initialState)) {
      console.warn(
        `Unknown key ${key} encountered in Store. Please add this key so it can be reset properly`,
      );
      delete state[key];
      continue;
    }
    const initialValue = initialState[key];
    if (isPlainMap(initialValue)) {
      for (const [field, value] of Object.entries(initialValue)) {
        setValueAtPath(`${key}.${field}` as StorePath, value as never);
      }
    }
    setValueAtPath(key, copy(initialValue));
  }
}
