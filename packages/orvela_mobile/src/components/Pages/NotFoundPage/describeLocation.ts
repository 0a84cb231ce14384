import type { OrvelaLocation } from "orvela_mobile/history";

const SECRET_NAMES = /(api|user)_?key|pass(word|code)|token|mobile_?id|^pin/i;

/** Formats a history entry as JSON for developers, without credentials. Some page arguments can't be converted. */
export function describeLocation(location: OrvelaLocation): string {
  try {
    return JSON.stringify(location, (name, value) => (SECRET_NAMES.test(name) ? "[hidden]" : value), 2);
  } catch {
    const { pathname, key } = location;
    return JSON.stringify({ pathname, state: "[no JSON form]", key }, null, 2);
  }
}
