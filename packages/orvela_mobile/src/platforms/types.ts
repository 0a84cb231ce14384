/** What the app tells the server about itself and the phone. Unknown values are undefined. */
export interface AppInfo {
  app_identifier: string | undefined;
  app_version: string | undefined;
  platform: string | undefined;
  manufacturer: string | undefined;
  model: string | undefined;
  os_version: string | undefined;
  device_uuid: string | undefined;
  currentLocale: string | undefined;
}

/** A request that the native host sends for the app, outside the web view and its restrictions. */
export interface NativeHTTPRequestOptions {
  method: string;
  /** An absolute URL. */
  url: string;
  body?: string;
  headers?: Record<string, string>;
}

export interface NativeHTTPReply {
  /** The HTTP status of the reply. */
  code: number;
  body: string;
}

export interface FingerprintResult {
  success: boolean;
  /** Whether the user has closed the fingerprint prompt, which doesn't count as a failed attempt. */
  wasIntentionallyCancelled: boolean;
}

export interface ImageSaveResult {
  /** Whether the app is allowed to save images on the phone. */
  hasPermission: boolean;
  message: string;
}

export interface Geofence {
  id: string;
  name: string;
  latitude: string;
  longitude: string;
  radius: string;
  hrefAcknowledge: string;
  hrefEnter: string;
  hrefExit: string;
}

export interface GeofenceCrossing {
  direction: string;
  name: string;
  date: string;
}

export type MicrophonePermission = "granted" | "undetermined" | "denied";

/** The fields of a server reply that the session cache reads. */
export interface ServerReply {
  success?: boolean;
  error?: unknown;
  result?: {
    id?: unknown;
    cached?: boolean;
    _links?: { self?: { href?: string }; [relation: string]: unknown };
    [name: string]: unknown;
  };
  [name: string]: unknown;
}
