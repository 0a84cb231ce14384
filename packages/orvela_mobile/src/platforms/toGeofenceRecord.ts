import type { Geofence } from "./types";

/** Keeps only the fields of a geofence that native hosts expect, in the order that they expect. */
export function toGeofenceRecord(geofence: Geofence): Geofence {
  const { id, name, latitude, longitude, radius, hrefAcknowledge, hrefEnter, hrefExit } = geofence;
  return { id, name, latitude, longitude, radius, hrefAcknowledge, hrefEnter, hrefExit };
}
