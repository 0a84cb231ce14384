/** Creates a group of thermostats or cameras, which the app shows as one device. */
import type { Device } from "./device";

export const createGroup = (id: number, name: string, members: Device[]): Device => ({
  id,
  name,
  type: "group",
  icon: members.map((member) => member.icon),
  // A group has no features. The app recognises a group by its type and reads the members from its links.
  features: [],
  members,
});
