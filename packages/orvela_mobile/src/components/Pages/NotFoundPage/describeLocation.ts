import type { OrvelaLocation } from "orvela_mobile/history";

const SECRET_NAMES = /(api|user)_?key|pass(word|code)|token|mobile_?id|^pin/i;

/** A history entry as indented JSON for developers, without credentials. Page arguments may be anything. */
export function describeLocation(location: OrvelaLocation): string {
  try {
    return JSON.stringify(location, (name, value) => (SECRET_NAMES.test(name) ? "[hidden]" : value), 2);
  } catch {
    const { pathname, key } = location;
    return JSON.stringify({ pathname, state: "[no JSON form]", key }, null, 2);
  }
}
