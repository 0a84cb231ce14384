/**
 * Reads the first of the icons that the server names for a device. This file is separate from the rules for the icons
 * of events, so that tiles can load without those rules.
 */
import type { ServerIcon } from "orvela_mobile/models/device";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";

/**
 * Returns the name of the first icon that the app knows, followed by the icon's modifiers: "lock_unlocked insecure".
 */
export function getString(icon: ServerIcon | undefined): string {
  const [first] = parseIconsFromServer(icon);
  return first ? [first.name, ...first.modifiers].join(" ") : "";
}

export function getIconModifiers(icon: ServerIcon | undefined): string[] {
  return parseIconsFromServer(icon)[0]?.modifiers ?? [];
}
