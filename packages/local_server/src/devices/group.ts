/** A group of thermostats, which the app shows as one device. */
import type { Device } from "./device";

export const createGroup = (id: number, name: string, members: Device[]): Device => ({
  id,
  name,
  type: "group",
  icon: members.map((member) => member.icon),
  // The app recognises a group by its type and finds the members by its links.
  features: [],
  members,
});
