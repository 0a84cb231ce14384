import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { initialState, type StoreState } from "./initial_state";

/** Keys whose fields have their own paths, such as "appState.currentLocation". */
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

/** Copies the initial values, so that writing to the store doesn't change them. */
const copy = <Value>(value: Value): Value => (isPlainMap(value) ? { ...value } : value);

const state = Object.fromEntries(
  Object.entries(initialState).map(([key, value]) => [key, copy(value)]),
) as unknown as StoreState;
const listeners = new Map<string, Set<Listener<never>>>();

/** The shared state of the app. Use `setValueAtPath` to change it. */
export const Store: Readonly<StoreState> = state;

export function getValueAtPath<P extends StorePath>(path: P): ValueAt<P>;
export function getValueAtPath(path: string): unknown {
  return path
    .split(".")
    .reduce<unknown>((level, key) => (level as AnyRecord | null | undefined)?.[key], state);
}

/**
 * Sets a value and notifies the listeners of exactly this path. Nothing happens if the value is identical, so pass a
 * new object or list instead of modifying the stored one.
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

/** Resets every key to its initial value and notifies the listeners of the keys and their fields. */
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
