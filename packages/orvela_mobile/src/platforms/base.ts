import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Emitter } from "orvela_mobile/framework/emitter";
import { getTexts } from "ov-components/Locales/getTexts";
import { platforms as texts } from "ov-components/Locales/sections/orvela_mobile/platforms";
import { takeOverBrowserBack } from "./browser_back";
import { browserStorage } from "./browser_storage";
import { decodeHostText } from "./decodeHostText";
import { SESSION_CACHE_KEY, SessionCache } from "./session_cache";
import type { TextStore } from "./text_store";
import type {
  AppInfo,
  FingerprintResult,
  Geofence,
  GeofenceCrossing,
  ImageSaveResult,
  MicrophonePermission,
  NativeHTTPReply,
  NativeHTTPRequestOptions,
  ServerReply,
} from "./types";

/** Events of the platform object; most are raised by the native host. */
export const Event = {
  BACK_BUTTON: "backbutton",
  APP_PAUSE: "pause",
  APP_RESUME: "resume",
  APP_STOP: "stop",
  APP_RESTART: "restart",
  NOTIFICATION_TOKEN: "notification_token",
  SONAVIK_STATE: "sonavik",
  BANNER_MESSAGE: "banner_message",
  CONFIRM: "confirm",
  LOCAL_SETTINGS_CHANGED: "local_settings_changed",
  /**
   * The stored values have changed after the start: a slow native host has sent them, or another browser tab has
   * written them.
   */
  STORED_VALUES_READ: "stored_values_read",
} as const;

const NO_VOICE_CONTROL = "Sonavik is not supported on this platform";

/**
 * The platform object for a plain browser. Subclasses for native hosts override what their host can do; the host
 * itself calls the setters and triggers at the end of this class.
 */
export class Base extends Emitter {
  readonly Event = Event;

  bundleIdentifier: string | undefined;
  appVersion: string | undefined;
  platformName: string | undefined;
  manufacturer: string | undefined;
  model: string | undefined;
  osVersion: string | undefined;
  deviceName: string | undefined;
  commandLineArgs: unknown;
  deviceFamily: string | undefined;
  deviceUUID: string | undefined;
  currentLocale: string | undefined;

  /** The store of all settings. Subclasses replace it if their native host has a store of its own. */
  protected readonly storedValues: TextStore = browserStorage;
  private readonly sessionCache = new SessionCache(this);
  private isExitRequested = false;

  // Methods for the app itself and its web view

  /** Runs the callback once the native host can be asked for stored values and the phone's identity is known. */
  initScriptInterface(onReady: () => void): void {
    document.addEventListener("visibilitychange", () =>
      Dispatch(document.hidden ? "APP_PAUSE" : "APP_RESUME"),
    );
    // Handles changes that another tab makes to the stored values. If the user signed in or out there, the session
    // cache is cleared.
    window.addEventListener("storage", ({ key }) => {
      if (key === null || key === "api_key") this.clearSessionCache();
      if (key !== SESSION_CACHE_KEY) this.trigger(Event.STORED_VALUES_READ);
    });
    takeOverBrowserBack(() => {
      this.isExitRequested = false;
      this.triggerBackButton();
      return { leaves: this.isExitRequested };
    });
    this.deviceUUID = "base";
    this.currentLocale = navigator.languages?.[0] || navigator.language || "en-US";
    onReady();
  }
  /** Lets the browser's Back button leave the page, since a page can't close itself. */
  exitApp(): void {
    this.isExitRequested = true;
  }
  isMobilePlatform(): boolean {
    return false;
  }
  showWebView(): void {}
  hideWebView(): void {}
  hideSoftKeyboard(): void {}
  allowScreenDimming(_isAllowed = true): void {}
  canSendFeedback(): boolean {
    return false;
  }
  getCommandLineArgs(): unknown {
    return this.commandLineArgs;
  }
  canEnableRemoteDebugging(): boolean {
    return false;
  }
  enableRemoteDebugging(): void {
    throw new Error("Enabling remote debugging at runtime is not supported on this platform");
  }
  hasAppInstalled(_appName: string): Promise<boolean> {
    return Promise.resolve(false);
  }

  // Methods for stored values

  /** Whether the stored values can be read. False while a slow native host hasn't sent them yet. */
  hasStoredValues(): boolean {
    return true;
  }
  getStoredValue(key: string): string | undefined {
    return this.storedValues.get(key);
  }
  setStoredValue(key: string, value: string): void {
    this.storedValues.write({ command: "setStoredValue", key, value });
  }
  clearStoredValue(key: string): void {
    this.storedValues.write({ command: "clearStoredValue", key });
  }
  clearStoredValues(): void {
    this.storedValues.write({ command: "clearStoredValues" });
  }

  // Methods for the session cache

  getSessionCache(): Record<string, ServerReply> {
    return this.sessionCache.getReplies();
  }
  addToSessionCache(reply: ServerReply): void {
    this.sessionCache.add(reply);
  }
  clearSessionCache(): void {
    this.sessionCache.clear();
  }

  // Methods for information about the app, push notifications and analytics

  getAppInfo(): AppInfo {
    return {
      app_identifier: this.bundleIdentifier,
      app_version: this.appVersion,
      platform: this.platformName,
      manufacturer: this.manufacturer,
      model: this.model,
      os_version: this.osVersion,
      device_uuid: this.deviceUUID,
      currentLocale: this.currentLocale,
    };
  }
  obtainPushNotificationToken(): void {}
  resetAppBadge(): void {}
  isNotificationSoundConfigurable(): boolean {
    return false;
  }
  sendGoogleAnalyticsEvent(_category: string, _action: string, _label?: string): void {}
  sendGoogleAnalyticsDuration(_category: string, _action: string, _label: string, _value?: number): void {}

  // Methods for the phone's location and geofencing

  isGeofencingSupported(): boolean {
    return false;
  }
  checkLocationPermissions(): Promise<unknown> {
    return Promise.resolve(false);
  }
  getLocationServicesWarningMessage(): Promise<string> {
    return Promise.resolve(getTexts(texts).geofencingNeedsLocation);
  }
  areLocationServicesEnabled(): Promise<boolean> {
    return Promise.resolve(true);
  }
  openLocationServiceSettings(): void {
    throw new Error("Cannot open location service settings on this platform");
  }
  setGeofences(_geofences: Geofence[]): Promise<unknown> {
    return Promise.resolve();
  }
  startGeofenceService(): Promise<unknown> {
    return Promise.reject(new Error("Geofence service cannot be started on this platform"));
  }
  stopGeofenceService(): Promise<unknown> {
    return Promise.reject(new Error("Geofence service cannot be stopped on this platform"));
  }
  getGeofenceCrossings(): Promise<GeofenceCrossing[]> {
    return Promise.resolve([]);
  }

  // Methods for system settings and Wi-Fi

  openAppPermissionSettings(): void {
    throw new Error("There are no permission settings on the base platform");
  }
  openWifiSettings(): void {
    throw new Error("Cannot open wifi settings on this platform");
  }
  canGetWifiNetworks(): boolean {
    return false;
  }
  canConnectToWifiNetwork(): boolean {
    return false;
  }
  wifiScan(_onFound: (networkNames: string[]) => void): void {}
  connectToWifiNetwork(_ssid: string, _password: string): Promise<unknown> {
    return Promise.reject(new Error("connectToWifiNetwork not implemented on this platform"));
  }

  // Methods for voice control

  isSonavikSupported(): boolean {
    return false;
  }
  checkMicrophonePermissions(): Promise<MicrophonePermission> {
    return Promise.resolve("undetermined");
  }
  runSonavikListener(): void {
    throw new Error(NO_VOICE_CONTROL);
  }
  stopSonavikListener(): void {
    throw new Error(NO_VOICE_CONTROL);
  }
  speakString(_text: string): void {
    throw new Error(NO_VOICE_CONTROL);
  }
  setSonavikHomeProfile(_profile: object): Promise<unknown> {
    return Promise.reject(new Error(NO_VOICE_CONTROL));
  }
  isVoiceAssistantSupported(): boolean {
    return false;
  }
  enableSonavik(): void {}

  // Methods for unlocking the app by fingerprint

  /** The name of the phone's biometric sign-in, such as "fingerprint", as it appears in texts. */
  getBiometricString(): string {
    return getTexts(texts).fingerprint;
  }
  isFingerprintAuthAvailable(): Promise<boolean> {
    return Promise.resolve(false);
  }
  authenticateWithFingerprint(): Promise<FingerprintResult> {
    return Promise.resolve({ success: false, wasIntentionallyCancelled: true });
  }
  cancelFingerprintAuthentication(): void {}

  // Methods for requests to devices that open their own Wi-Fi network

  canUseNativeHTTP(): boolean {
    return false;
  }
  nativeHTTPRequest(_request: NativeHTTPRequestOptions): Promise<NativeHTTPReply> {
    return Promise.reject(new Error("Native HTTP is unavailable on this platform"));
  }
  canDo508OpenAuthEncryption(): boolean {
    return false;
  }
  encryptStringFor508OpenAuth(_key: string, _input: string): Promise<string> {
    return Promise.reject(new Error("508 Open Auth Encryption is unavailable on this platform"));
  }

  // Methods for the screen reader, files and images

  canDetectIfScreenReaderIsRunning(): boolean {
    return false;
  }
  /**
   * Stores content such as a video until `removeTemporaryFile` is called. Resolves with a URL at which the content
   * can be shown.
   */
  createTemporaryFile(content: BlobPart, _extension: string): Promise<string> {
    return Promise.resolve(URL.createObjectURL(new Blob([content])));
  }
  removeTemporaryFile(address: string): Promise<void> {
    URL.revokeObjectURL(address);
    return Promise.resolve();
  }
  isImageSaveSupported(): boolean {
    return false;
  }
  saveImage(_base64Data: string): Promise<ImageSaveResult> {
    return Promise.reject(new Error("Cannot save images on this platform"));
  }

  // Methods that the native host calls

  setBundleIdentifier(value: string): void {
    this.bundleIdentifier = value;
  }
  setAppVersion(value: string): void {
    this.appVersion = value;
  }
  setPlatformName(value: string): void {
    this.platformName = value;
  }
  setManufacturer(value: string): void {
    this.manufacturer = value;
  }
  setModel(value: string): void {
    this.model = value;
  }
  setOsVersion(value: string): void {
    this.osVersion = value;
  }
  setDeviceName(value: string): void {
    this.deviceName = value;
  }
  setUrlEncodedDeviceName(value: string): void {
    this.deviceName = decodeHostText(value);
  }
  setCommandLineArgs(value: unknown): void {
    this.commandLineArgs = value;
  }
  setDeviceFamily(value: string): void {
    this.deviceFamily = value;
  }
  setDeviceUUID(value: string): void {
    this.deviceUUID = value;
  }
  setCurrentLocale(value: string): void {
    this.currentLocale = value;
  }
  setIsScreenReaderRunning(isRunning: boolean): void {
    Dispatch("SCREEN_READER_RUNNING_CHANGED", isRunning);
  }

  triggerBackButton(): void {
    this.trigger(Event.BACK_BUTTON);
  }
  triggerAppPause(): void {
    this.trigger(Event.APP_PAUSE);
  }
  triggerAppResume(): void {
    this.trigger(Event.APP_RESUME);
  }
  triggerAppStop(): void {
    this.trigger(Event.APP_STOP);
  }
  triggerAppRestart(): void {
    this.trigger(Event.APP_RESTART);
  }
  triggerLocalSettingsChanged(): void {
    this.trigger(Event.LOCAL_SETTINGS_CHANGED);
  }
  triggerNotificationTokenObtained(token: string): void {
    this.trigger(Event.NOTIFICATION_TOKEN, { token });
  }
  bannerMessage(message: string): void {
    this.trigger(Event.BANNER_MESSAGE, decodeHostText(message));
  }
  confirm(message: string, onConfirm: () => void): void {
    this.trigger(Event.CONFIRM, decodeHostText(message), onConfirm);
  }
  updateSonavikState(encodedStateJSON: string): void {
    let state: unknown;
    try {
      state = JSON.parse(decodeHostText(encodedStateJSON));
    } catch {
      throw new Error("Failed to parse sonavik state update");
    }
    Dispatch("SONAVIK_STATE_UPDATE", state as object);
  }
}
