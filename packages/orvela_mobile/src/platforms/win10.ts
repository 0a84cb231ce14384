import { ErrorReporter } from "orvela_mobile/error_reporter";
import { limitWait } from "ov-components/utils/limitWait";
import { sleep } from "ov-components/utils/sleep";
import { Base, Event } from "./base";
import { decodeHostText } from "./decodeHostText";
import { invokeCallback, registerCallback } from "./host_callbacks";
import { leaveHostBreadcrumb } from "./leaveHostBreadcrumb";
import { StoredValuesCopy } from "./stored_values_copy";
import { toGeofenceRecord } from "./toGeofenceRecord";
import type { Geofence, GeofenceCrossing, ImageSaveResult } from "./types";

/** How long the start of the app waits for each answer of the native host, in milliseconds. */
const START_PATIENCE = 5000;
/** How long to wait for the stored values before asking the native host again, in milliseconds. */
const READ_PATIENCE = 30_000;

/** Commands whose arguments must not be logged, since they contain stored values or passwords. */
const SECRET_COMMANDS = new Set(["SetStoredValue", "ConnectToWifiNetwork"]);

/** Sends a command to the native host, which can't return a value but answers by calling `_invokeCallback`. */
function send(name: string, args: unknown[] = [], onAnswer?: (answer?: string) => void): void {
  const callback = onAnswer && registerCallback((value) => onAnswer(value && decodeHostText(value)));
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

export class Win10Platform extends Base {
  protected override readonly storedValues = new StoredValuesCopy(async (write) => {
    if (write.command === "setStoredValue") send("SetStoredValue", [write.key, write.value]);
    else if (write.command === "clearStoredValue") send("ClearStoredValue", [write.key]);
    else send("ClearStoredValues");
  });

  /**
   * Called by the native host with the answer to a command. `name` is the callback that was passed with the command.
   */
  _invokeCallback(name: string, value?: string): void {
    invokeCallback(name, value);
  }

  /**
   * Asks the native host for the stored values and the phone's properties, then calls `onReady`. Waits at most 5
   * seconds for each answer; later answers are still used.
   */
  override async initScriptInterface(onReady: () => void): Promise<void> {
    await Promise.race([this.readStoredValues(), sleep(START_PATIENCE)]);
    // Resolves when the native host has set the properties of the phone on this object.
    const attributesSet = new Promise<unknown>((resolve) => send("SetPlatformAttributes", [], resolve));
    await Promise.race([attributesSet, sleep(START_PATIENCE)]);
    onReady();
  }

  override hasStoredValues(): boolean {
    return this.storedValues.isFilled;
  }

  private async readStoredValues(): Promise<void> {
    await this.storedValues.fill(askForStoredValues);
    this.trigger(Event.STORED_VALUES_READ);
  }

  override exitApp(): void {
    send("Exit");
  }
  override isMobilePlatform(): boolean {
    // Until the native host has named the device family, a stored PIN is taken as a sign of a phone, so that the app
    // asks for the PIN.
    if (!this.deviceFamily) return this.getStoredValue("pin_number") !== undefined;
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
  /**
   * Searches for Wi-Fi networks. Passes the answer on unchanged, since the Windows host sends plain text instead of
   * JSON.
   */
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

function askForStoredValues(): Promise<Record<string, string> | undefined> {
  return new Promise((resolve) => {
    send("GetAllStoredValues", [], (answer) => resolve(readStoredValues(answer)));
    limitWait(READ_PATIENCE, () => resolve(undefined));
  });
}

/**
 * Parses the stored values. Returns an empty object if this fails, since the app would otherwise ask again forever
 * and never store anything.
 */
function readStoredValues(answer: string | undefined): Record<string, string> {
  try {
    const values = JSON.parse(answer ?? "");
    if (typeof values === "object" && values !== null && !Array.isArray(values)) return values;
  } catch {
    // Drops the parser's error, since its message quotes the stored values.
  }
  ErrorReporter.captureException(new Error("The host's stored values could not be read"));
  return {};
}
