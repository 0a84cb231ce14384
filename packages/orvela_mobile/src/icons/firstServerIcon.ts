/**
 * Reads the first icon that the server names. A separate file, so that tiles can load without the rules for icons of
 * events.
 */
import type { ServerIcon } from "orvela_mobile/models/device";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";

/** The name of the first known icon, followed by its modifiers. */
export function getString(icon: ServerIcon | undefined): string {
  const [first] = parseIconsFromServer(icon);
  return first ? [first.name, ...first.modifiers].join(" ") : "";
}

export function getIconModifiers(icon: ServerIcon | undefined): string[] {
  return parseIconsFromServer(icon)[0]?.modifiers ?? [];
}
