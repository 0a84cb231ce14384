/**
 * Matches the key "__proto__" in JSON, even with escaped letters. Checking every key while parsing would make polls
 * of large buildings slow.
 */
const PROTOTYPE_KEY = /__proto__|\\u00(?:5f|6f|7[024])/i;

/** Parses JSON from a server. Throws a `SyntaxError` if it is invalid or contains "__proto__". */
export function parseJSON(text: string): unknown {
  return JSON.parse(text, PROTOTYPE_KEY.test(text) ? refusePrototype : undefined);
}

/** Throws if the key is "__proto__". Copying an object with this key would replace the copy's prototype. */
function refusePrototype(key: string, value: unknown): unknown {
  if (key === "__proto__") throw new SyntaxError("The reply would replace a prototype");
  return value;
}
