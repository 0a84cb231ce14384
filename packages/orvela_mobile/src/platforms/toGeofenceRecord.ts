import type { Geofence } from "./types";

/** What a host is told of a geofence, in this order. */
export function toGeofenceRecord(geofence: Geofence): Geofence {
  const { id, name, latitude, longitude, radius, hrefAcknowledge, hrefEnter, hrefExit } = geofence;
  return { id, name, latitude, longitude, radius, hrefAcknowledge, hrefEnter, hrefExit };
}
