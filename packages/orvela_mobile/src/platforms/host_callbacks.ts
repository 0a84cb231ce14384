/** Callbacks for native hosts: each is registered under a name, which the host uses to call it once. */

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

/** Calls a callback by its name. Ignores unknown names and callbacks that were deleted or already called. */
export function invokeCallback(name: string, value?: string): void {
  const callback = callbacks.get(name);
  callbacks.delete(name);
  callback?.(value);
}
