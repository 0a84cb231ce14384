import { ErrorReporter } from "orvela_mobile/error_reporter";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import { Base } from "./base";
import { toGeofenceRecord } from "./geofence_record";
import { invokeCallback, registerCallback } from "./host_callbacks";
import { leaveHostBreadcrumb } from "./hostBreadcrumb";
import { StoredValuesCopy } from "./stored_values_copy";
import type { Geofence, GeofenceCrossing, ImageSaveResult } from "./types";

const START_PATIENCE = 5000;

/** Their arguments are stored values or passwords. */
const SECRET_COMMANDS = new Set(["SetStoredValue", "ConnectToWifiNetwork"]);

/** The page's one channel to the host takes a text and returns nothing; answers come by `_invokeCallback`. */
function send(name: string, args: unknown[] = [], onAnswer?: (answer?: string) => void): void {
  const callback = onAnswer && registerCallback((value) => onAnswer(value && decodeURIComponent(value)));
  const envelope = JSON.stringify({ name, args: args.map((arg) => (arg === null ? "" : arg)), callback });
  leaveHostBreadcrumb("Win10 Native", name, SECRET_COMMANDS.has(name) ? undefined : envelope);
  (window.external as unknown as { notify(text: string): void }).notify(envelope);
}

function ask<Answer>(name: string, ...args: unknown[]): Promise<Answer> {
  return new Promise((resolve, reject) => {
    send(name, args, (answer) => {
      if (!answer) return resolve(undefined as Answer);
      try {
        resolve(JSON.parse(answer));
      } catch (error) {
        ErrorReporter.captureException(error, { name, args, answer });
        reject(error);
      }
    });
  });
}

/** Goes on without the answer when the host stays silent. */
function askAtStart(name: string, onAnswer: (answer?: string, isSilent?: boolean) => void): void {
  let isOver = false;
  const finish = (answer?: string, isSilent = false) => {
    if (isOver) return;
    isOver = true;
    onAnswer(answer, isSilent);
  };
  send(name, [], finish);
  enqueueIn(() => finish(undefined, true), START_PATIENCE);
}

export class Win10Platform extends Base {
  protected override readonly storedValues = new StoredValuesCopy((write) => {
    if (write.command === "setStoredValue") send("SetStoredValue", [write.key, write.value]);
    else if (write.command === "clearStoredValue") send("ClearStoredValue", [write.key]);
    else send("ClearStoredValues");
  });

  /** For the host. */
  _invokeCallback(name: string, value?: string): void {
    invokeCallback(name, value);
  }

  override initScriptInterface(onReady: () => void): void {
    askAtStart("GetAllStoredValues", (answer, isSilent) => {
      if (!isSilent) this.storedValues.fill(readStoredValues(answer));
      askAtStart("SetPlatformAttributes", () => onReady());
    });
  }
  override exitApp(): void {
    send("Exit");
  }
  override isMobilePlatform(): boolean {
    return this.deviceFamily === "Phone" || this.deviceFamily === "Tablet";
  }

  override obtainPushNotificationToken(): void {
    send("ObtainPushNotificationToken");
  }
  override sendGoogleAnalyticsEvent(category: string, action: string, label?: string): void {
    ask("SendGoogleAnalyticsEvent", category, action, label).catch(() => {});
  }
  override sendGoogleAnalyticsDuration(
    category: string,
    action: string,
    label: string,
    value?: number,
  ): void {
    ask("SendGoogleAnalyticsDuration", category, action, label, value).catch(() => {});
  }

  override isGeofencingSupported(): boolean {
    return true;
  }
  override async checkLocationPermissions(): Promise<unknown> {
    return (await ask<{ result: unknown }>("CheckLocationPermissions")).result;
  }
  override async areLocationServicesEnabled(): Promise<boolean> {
    return (await ask<{ result: boolean }>("AreLocationServicesEnabled")).result;
  }
  override openLocationServiceSettings(): void {
    ask("OpenLocationServiceSettings").catch(() => {});
  }
  override setGeofences(geofences: Geofence[]): Promise<unknown> {
    return ask("SetGeofences", JSON.stringify(geofences.map(toGeofenceRecord)));
  }
  override startGeofenceService(): Promise<unknown> {
    return ask("StartGeofenceService");
  }
  override stopGeofenceService(): Promise<unknown> {
    return ask("StopGeofenceService");
  }
  override getGeofenceCrossings(): Promise<GeofenceCrossing[]> {
    return ask("GetGeofenceCrossings");
  }

  override openAppPermissionSettings(): void {
    this.openLocationServiceSettings();
  }
  override canGetWifiNetworks(): boolean {
    return true;
  }
  override canConnectToWifiNetwork(): boolean {
    return true;
  }
  /** This host answers with plain text, which is handed on as it comes. */
  override wifiScan(onFound: (answer: never) => void): void {
    send("WifiScan", [], (answer) => onFound(answer as never));
  }
  override async connectToWifiNetwork(ssid: string, password: string): Promise<void> {
    send("ConnectToWifiNetwork", [ssid, password]);
  }

  override isImageSaveSupported(): boolean {
    return true;
  }
  override async saveImage(base64Data: string): Promise<ImageSaveResult> {
    return { hasPermission: true, message: await ask("SaveBase64Image", base64Data) };
  }
}

/** Unreadable values count as none, else such a phone could never store anything again. */
function readStoredValues(answer: string | undefined): Record<string, string> {
  try {
    const values = JSON.parse(answer ?? "");
    if (typeof values === "object" && values !== null && !Array.isArray(values)) return values;
  } catch {
    // Reported below without the parser's message, which quotes the values.
  }
  ErrorReporter.captureException(new Error("The host's stored values could not be read"));
  return {};
}
