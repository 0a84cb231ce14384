import { Environment } from "orvela_mobile/environment";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { getTexts } from "ov-components/Locales/getTexts";
import { platforms as texts } from "ov-components/Locales/sections/orvela_mobile/platforms";
import { sleep } from "ov-components/utils/sleep";
import { Base, Event } from "./base";
import { callBridge } from "./ios_bridge";
import { StoredValuesCopy } from "./stored_values_copy";
import { toGeofenceRecord } from "./toGeofenceRecord";
import type {
  FingerprintResult,
  Geofence,
  GeofenceCrossing,
  ImageSaveResult,
  MicrophonePermission,
  NativeHTTPReply,
  NativeHTTPRequestOptions,
} from "./types";

/** How long the start of the app waits for the native host, in milliseconds. */
const START_PATIENCE = 4000;
/** How long to wait for the stored values before asking the native host again, in milliseconds. */
const READ_PATIENCE = 30_000;
const WRITE_PATIENCE = 10_000;

interface PlatformAttributes {
  bundleIdentifier: string;
  appVersion: string;
  platformName: string;
  manufacturer: string;
  deviceName: string;
  model: string;
  osVersion: string;
  deviceUUID: string;
  currentLocale: string;
}

/** Sends a command to the native host without waiting for the result. */
function tell(prefix: string, command: string, body?: object): void {
  callBridge(prefix, command, body).catch(() => {});
}

/**
 * Asks the native host for data that the app needs at the start. If the request fails, the app starts without the
 * data.
 */
async function askAtStart<Data>(
  prefix: string,
  command: string,
  onAnswer: (answer: Data) => void,
): Promise<void> {
  try {
    onAnswer(await callBridge<Data>(prefix, command));
  } catch (error) {
    ErrorReporter.captureException(error, { command });
  }
}

export class IOSPlatform extends Base {
  private hasFaceID = false;
  private locationPermissionCheck: Promise<unknown> | undefined;

  protected override readonly storedValues = new StoredValuesCopy(({ command, ...body }) =>
    callBridge("localStorage", command, body, { patience: WRITE_PATIENCE }),
  );

  /**
   * Asks the native host for the stored values and the phone's properties, then calls `onReady`. Waits at most 4
   * seconds; later answers are still used.
   */
  override async initScriptInterface(onReady: () => void): Promise<void> {
    const answers = [
      this.readStoredValues(),
      askAtStart<PlatformAttributes>("platformAttributes", "getPlatformAttributes", (attributes) =>
        this.setAttributes(attributes),
      ),
      askAtStart<{ result: boolean }>("misc", "isVoiceOverEnabled", ({ result }) =>
        this.setIsScreenReaderRunning(result),
      ),
    ];
    await Promise.race([Promise.all(answers), sleep(START_PATIENCE)]);
    onReady();
  }

  override hasStoredValues(): boolean {
    return this.storedValues.isFilled;
  }

  private async readStoredValues(): Promise<void> {
    await this.storedValues.fill(() =>
      callBridge("localStorage", "getAllStoredValues", {}, { patience: READ_PATIENCE }),
    );
    this.trigger(Event.STORED_VALUES_READ);
  }

  private setAttributes(attributes: PlatformAttributes) {
    this.setBundleIdentifier(attributes.bundleIdentifier);
    this.setAppVersion(attributes.appVersion);
    this.setPlatformName(attributes.platformName);
    this.setManufacturer(attributes.manufacturer);
    this.setDeviceName(attributes.deviceName);
    this.setModel(attributes.model);
    this.setOsVersion(attributes.osVersion);
    this.setDeviceUUID(attributes.deviceUUID);
    this.setCurrentLocale(attributes.currentLocale);
  }

  override isMobilePlatform(): boolean {
    return true;
  }
  override hideSoftKeyboard(): void {
    tell("misc", "hideSoftKeyboard");
  }
  override allowScreenDimming(isAllowed = true): void {
    tell("misc", isAllowed ? "allowScreenDimming" : "keepScreenOn");
  }
  override canSendFeedback(): boolean {
    return true;
  }
  override async hasAppInstalled(name: string): Promise<boolean> {
    return (await callBridge<{ result: boolean }>("misc", "hasAppInstalled", { name })).result;
  }

  override obtainPushNotificationToken(): void {
    tell("misc", "obtainPushNotificationToken");
  }
  override resetAppBadge(): void {
    tell("misc", "resetAppBadge");
  }
  override sendGoogleAnalyticsEvent(category: string, action: string, label?: string): void {
    tell("misc", "sendGoogleAnalyticsEvent", { category, label, action, value: 0 });
  }
  override sendGoogleAnalyticsDuration(category: string, action: string, label: string, value = 0): void {
    tell("misc", "sendGoogleAnalyticsEvent", { category, label, action, value });
  }

  override isGeofencingSupported(): boolean {
    return !Environment.isCommercial();
  }
  override checkLocationPermissions(): Promise<unknown> {
    this.locationPermissionCheck ??= callBridge<{ result: unknown }>("geofence", "checkLocationPermissions")
      .then(({ result }) => result)
      .finally(() => {
        this.locationPermissionCheck = undefined;
      });
    return this.locationPermissionCheck;
  }
  override getLocationServicesWarningMessage(): Promise<string> {
    return Promise.resolve(getTexts(texts).openLocationSettings);
  }
  override async areLocationServicesEnabled(): Promise<boolean> {
    return (await callBridge<{ result: boolean }>("geofence", "areLocationServicesEnabled")).result;
  }
  override async setGeofences(geofences: Geofence[]): Promise<void> {
    await callBridge("geofence", "setGeofences", { geofences: geofences.map(toGeofenceRecord) });
  }
  override async startGeofenceService(): Promise<void> {
    await callBridge("geofence", "startGeofenceService");
  }
  override async stopGeofenceService(): Promise<void> {
    tell("geofence", "stopGeofenceService");
  }
  override async getGeofenceCrossings(): Promise<GeofenceCrossing[]> {
    return (await callBridge<{ crossings: GeofenceCrossing[] }>("geofence", "getGeofenceCrossings"))
      .crossings;
  }

  override openAppPermissionSettings(): void {
    tell("misc", "openAppPermissionSettings");
  }

  override isSonavikSupported(): boolean {
    return true;
  }
  override checkMicrophonePermissions(): Promise<MicrophonePermission> {
    return callBridge<{ status: MicrophonePermission }>("sonavik", "checkMicrophonePermissions").then(
      ({ status }) => status,
      () => "undetermined",
    );
  }
  override runSonavikListener(): void {
    tell("sonavik", "runSonavikListener");
  }
  override stopSonavikListener(): void {
    tell("sonavik", "stopSonavikListener");
  }
  override speakString(message: string): void {
    tell("sonavik", "speakString", { message });
  }
  override async setSonavikHomeProfile(profile: { id: number }): Promise<void> {
    await callBridge("sonavik", "setCurrentSonavikHomeWithProfile", {
      houseId: profile.id,
      encodedProfile: encodeURIComponent(JSON.stringify(profile)),
    });
  }

  override getBiometricString(): string {
    return this.hasFaceID ? "Face ID" : super.getBiometricString();
  }
  override async isFingerprintAuthAvailable(): Promise<boolean> {
    const { result, isActuallyFaceID } = await callBridge<{ result: boolean; isActuallyFaceID?: boolean }>(
      "touchID",
      "isTouchIDAvailable",
    );
    this.hasFaceID = isActuallyFaceID === true;
    return result;
  }
  override authenticateWithFingerprint(): Promise<FingerprintResult> {
    return callBridge("touchID", "authenticateWithTouchID");
  }
  override cancelFingerprintAuthentication(): void {
    tell("touchID", "cancelTouchIDAuthentication");
  }

  override canUseNativeHTTP(): boolean {
    return true;
  }
  override nativeHTTPRequest(request: NativeHTTPRequestOptions): Promise<NativeHTTPReply> {
    return callBridge("http", "nativeHTTPRequest", request);
  }
  override canDo508OpenAuthEncryption(): boolean {
    return true;
  }
  override async encryptStringFor508OpenAuth(key: string, input: string): Promise<string> {
    return (await callBridge<{ result: string }>("misc", "encryptStringFor508OpenAuth", { key, input }))
      .result;
  }

  override canDetectIfScreenReaderIsRunning(): boolean {
    return true;
  }
  override async createTemporaryFile(content: BlobPart, extension: string): Promise<string> {
    const search = `?extension=${extension}`;
    const bytes = new Blob([content]);
    return (await callBridge<{ url: string }>("temp", "createTemporaryFile", bytes, { search })).url;
  }
  override async removeTemporaryFile(url: string): Promise<void> {
    await callBridge("temp", "removeTemporaryFile", { url });
  }
  override isImageSaveSupported(): boolean {
    return true;
  }
  override saveImage(image: string): Promise<ImageSaveResult> {
    return callBridge("misc", "saveImage", { image });
  }
}
