/** Functions that a native host calls later, once, by a name that it was given. */

type HostCallback = (value?: string) => void;

const callbacks = new Map<string, HostCallback>();
let lastNumber = 0;

export function registerCallback(callback: HostCallback): string {
  lastNumber += 1;
  const name = `callback_${lastNumber}`;
  callbacks.set(name, callback);
  return name;
}

export function isWaiting(name: string): boolean {
  return callbacks.has(name);
}

export function deleteCallback(name: string): void {
  callbacks.delete(name);
}

/** Does nothing for a name that was never given out, is answered already or was deleted. */
export function invokeCallback(name: string, value?: string): void {
  const callback = callbacks.get(name);
  callbacks.delete(name);
  callback?.(value);
}
