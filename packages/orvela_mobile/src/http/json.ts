/** Also with any of its letters escaped. To look at every key would cost a large building's poll dearly. */
const PROTOTYPE_KEY = /__proto__|\\u00(?:5f|6f|7[024])/i;

/** Reads what a server has sent; throws a `SyntaxError` where it is broken or dangerous. */
export function parseJSON(text: string): unknown {
  return JSON.parse(text, PROTOTYPE_KEY.test(text) ? refusePrototype : undefined);
}

/** Whoever copies such a key gives the copy another prototype. No honest server sends it. */
function refusePrototype(key: string, value: unknown): unknown {
  if (key === "__proto__") throw new SyntaxError("The reply would replace a prototype");
  return value;
}
