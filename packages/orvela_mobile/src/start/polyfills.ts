/** Adds functions that the oldest supported web views lack. */

const { hasOwnProperty: isOwn } = Object.prototype;

function define(target: object, name: string, value: unknown) {
  if (!(name in target)) Object.defineProperty(target, name, { value, writable: true, configurable: true });
}

function at(this: ArrayLike<unknown>, position: number) {
  const index = Math.trunc(position) || 0;
  return this[index < 0 ? this.length + index : index];
}

define(Array.prototype, "at", at);
define(String.prototype, "at", at);
define(Object, "hasOwn", (target: object, name: PropertyKey) => isOwn.call(target, name));

export {};
