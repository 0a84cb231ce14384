/** What the app sends to the server about itself and the phone. A missing value is undefined. */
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

/** A request that the host sends for the app, past the web view. */
export interface NativeHTTPRequestOptions {
  method: string;
  /** Absolute. */
  url: string;
  body?: string;
  headers?: Record<string, string>;
}

export interface NativeHTTPReply {
  /** HTTP status. */
  code: number;
  body: string;
}

export interface FingerprintResult {
  success: boolean;
  /** The user closed the prompt, which is no failed attempt. */
  wasIntentionallyCancelled: boolean;
}

export interface ImageSaveResult {
  /** False when the host may not write to the phone's storage. */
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

/** A reply of the server, as far as the session cache looks into it. */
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
