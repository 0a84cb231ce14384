import { Environment } from "orvela_mobile/environment";
import { setImplementation } from "ov-components/utils/enqueueIn";
import { callBridge, callBridgeAsync, parse, stringify, tell } from "./android_bridge";
import { androidTimer } from "./android_timer";
import { Base } from "./base";
import { decodeHostText } from "./decodeHostText";
import { invokeCallback } from "./host_callbacks";
import { keepRefused } from "./keep_refused";
import { toGeofenceRecord } from "./toGeofenceRecord";
import type {
  FingerprintResult,
  Geofence,
  GeofenceCrossing,
  ImageSaveResult,
  NativeHTTPReply,
  NativeHTTPRequestOptions,
} from "./types";

export class AndroidPlatform extends Base {
  private locationPermissionCheck: Promise<unknown> | undefined;

  protected override readonly storedValues = keepRefused({
    get: (key) => callBridge<string | null | undefined>("getStoredValue", key) ?? undefined,
    write: ({ command, ...args }) => callBridge(command, ...Object.values(args)),
  });

  /**
   * Called by the native host with the answer to an earlier call. `name` is the callback that was passed with that
   * call.
   */
  _invokeCallback(name: string, value?: string): void {
    invokeCallback(name, value);
  }

  override initScriptInterface(onReady: () => void): void {
    setImplementation(androidTimer);
    callBridge("notifyScriptInterfaceReady");
    callBridge("setPlatformAttributes");
    onReady();
  }
  override exitApp(): void {
    tell("exitApp");
  }
  override isMobilePlatform(): boolean {
    return true;
  }
  override showWebView(): void {
    tell("showWebView");
  }
  override hideWebView(): void {
    tell("hideWebView");
  }
  override hideSoftKeyboard(): void {
    tell("hideSoftKeyboard");
  }
  override allowScreenDimming(isAllowed = true): void {
    tell(isAllowed ? "allowScreenDimming" : "keepScreenOn");
  }
  override canSendFeedback(): boolean {
    return true;
  }
  override canEnableRemoteDebugging(): boolean {
    return true;
  }
  override enableRemoteDebugging(): void {
    callBridge("enableRemoteDebugging");
  }
  override async hasAppInstalled(appName: string): Promise<boolean> {
    return callBridge("hasAppInstalled", appName);
  }

  override obtainPushNotificationToken(): void {
    tell("obtainPushNotificationToken");
  }
  override resetAppBadge(): void {
    tell("clearNotifications");
  }
  override isNotificationSoundConfigurable(): boolean {
    return callBridge("isNotificationSoundConfigurable");
  }
  override sendGoogleAnalyticsEvent(category: string, action: string, label?: string): void {
    tell("sendGoogleAnalyticsEvent", category, action, label);
  }
  override sendGoogleAnalyticsDuration(category: string, action: string, label: string, value = 0): void {
    tell("sendGoogleAnalyticsEvent", category, action, label, value);
  }

  override isGeofencingSupported(): boolean {
    return !Environment.isCommercial();
  }
  override checkLocationPermissions(): Promise<unknown> {
    this.locationPermissionCheck ??= callBridgeAsync("checkLocationPermissions").finally(() => {
      this.locationPermissionCheck = undefined;
    });
    return this.locationPermissionCheck;
  }
  override async getLocationServicesWarningMessage(): Promise<string> {
    const reply = await callBridgeAsync("getLocationServicesWarningMessage");
    const { message } = parse<{ message?: string }>(reply);
    if (!message) throw new Error("Expected getLocationServicesWarningMessage to return a message");
    return message;
  }
  override areLocationServicesEnabled(): Promise<boolean> {
    return callBridgeAsync<boolean>("areLocationServicesEnabled");
  }
  override openLocationServiceSettings(): void {
    callBridge("openLocationServiceSettings");
  }
  override async setGeofences(geofences: Geofence[]): Promise<void> {
    const records = geofences
      .map(toGeofenceRecord)
      .map((record) => ({ ...record, radius: Number.parseInt(record.radius, 10) }));
    callBridge("setGeofences", stringify(records));
  }
  override async startGeofenceService(): Promise<void> {
    callBridge("startGeofenceService");
  }
  override async stopGeofenceService(): Promise<void> {
    callBridge("stopGeofenceService");
  }
  override async getGeofenceCrossings(): Promise<GeofenceCrossing[]> {
    return parse(callBridge<string>("getGeofenceCrossings"));
  }

  override openAppPermissionSettings(): void {
    callBridge("openAppSettings");
  }
  override openWifiSettings(): void {
    callBridge("openWifiSettings");
  }
  override canGetWifiNetworks(): boolean {
    return true;
  }
  override canConnectToWifiNetwork(): boolean {
    return true;
  }
  override wifiScan(onFound: (networkNames: string[]) => void): void {
    callBridgeAsync("wifiScan").then((reply) => onFound(parse(reply)));
  }
  override async connectToWifiNetwork(ssid: string, password: string): Promise<void> {
    callBridge("connectToWifiNetwork", ssid, password);
  }

  override isVoiceAssistantSupported(): boolean {
    return true;
  }

  override async isFingerprintAuthAvailable(): Promise<boolean> {
    return callBridge("isFingerprintAuthAvailable");
  }
  override async authenticateWithFingerprint(): Promise<FingerprintResult> {
    return parse(await callBridgeAsync("authenticateWithFingerprint"));
  }
  override cancelFingerprintAuthentication(): void {
    tell("cancelFingerprintAuthentication");
  }

  override canUseNativeHTTP(): boolean {
    return true;
  }
  override async nativeHTTPRequest(request: NativeHTTPRequestOptions): Promise<NativeHTTPReply> {
    const { method, url, headers = {}, body } = request;
    const reply = await callBridgeAsync("nativeHTTPRequest", method, url, stringify(headers), body);
    const { error, errorDescription, ...answer } = parse<
      NativeHTTPReply & { error?: boolean; errorDescription?: string }
    >(decodeHostText(reply));
    if (error) throw new Error(errorDescription);
    return { body: answer.body, code: answer.code };
  }
  override canDo508OpenAuthEncryption(): boolean {
    return true;
  }
  override async encryptStringFor508OpenAuth(key: string, input: string): Promise<string> {
    return callBridge("encryptStringFor508OpenAuth", key, input);
  }

  override isImageSaveSupported(): boolean {
    return true;
  }
  override async saveImage(base64Data: string): Promise<ImageSaveResult> {
    return parse(await callBridgeAsync("saveImage", base64Data));
  }
}
