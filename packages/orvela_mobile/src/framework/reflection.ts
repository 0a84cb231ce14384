import { isPlainMap } from "./deep_equal";

/** Returns the value or, if the value is a function, its result. */
function evaluate<T>(value: T | ((this: unknown) => T), context?: unknown): T {
  return typeof value === "function" ? (value as (this: unknown) => T).call(context) : value;
}

type Values = Record<string, unknown>;

/** The value at a path such as "a.b.c". With `returnExists`, whether the path exists. */
function getNestedAttribute(map: object | null | undefined, path: string, returnExists: true): boolean;
function getNestedAttribute(map: object | null | undefined, path: string, returnExists?: false): unknown;
function getNestedAttribute(map: object | null | undefined, path: string, returnExists = false): unknown {
  let value: unknown = map;
  let exists = true;
  for (const key of path.split(".")) {
    const step = Object(value || {}) as Values;
    exists &&= key in step;
    value = step[key];
  }
  return returnExists ? exists : value;
}

/** Flattens nested objects to one level with keys such as "a.b.c". */
function flatten(map: object): Values {
  const entries = Object.entries(map).flatMap(([key, value]): [string, unknown][] => {
    if (!isPlainMap(value) || Object.keys(value).length === 0) return [[key, value]];
    return Object.entries(flatten(value)).map(([innerKey, inner]) => [`${key}.${innerKey}`, inner]);
  });
  return Object.fromEntries(entries);
}

function getClassName(classOrInstance: object): string {
  return typeof classOrInstance === "function" ? classOrInstance.name : classOrInstance.constructor.name;
}

export const Reflection = { evaluate, getNestedAttribute, flatten, getClassName };
