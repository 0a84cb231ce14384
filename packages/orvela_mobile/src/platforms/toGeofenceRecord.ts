import type { Geofence } from "./types";

/** Keeps only the fields that hosts expect of a geofence, in the order that they expect. */
export function toGeofenceRecord(geofence: Geofence): Geofence {
  const { id, name, latitude, longitude, radius, hrefAcknowledge, hrefEnter, hrefExit } = geofence;
  return { id, name, latitude, longitude, radius, hrefAcknowledge, hrefEnter, hrefExit };
}
