import { Environment } from "orvela_mobile/environment";
import { http } from "orvela_mobile/http/client";
import { getRefusal } from "orvela_mobile/http/getRefusal";
import { PlatformInterface } from "orvela_mobile/platform";
import { Url } from "orvela_mobile/url";
import { getTexts } from "ov-components/Locales/getTexts";
import { setLocaleSource } from "ov-components/Locales/locale";
import { local_settings as texts } from "ov-components/Locales/sections/orvela_mobile/models/local_settings";
import { AppLock } from "./app_lock";

export { AUTH_LOCKOUT_ATTEMPTS, AUTH_LOCKOUT_MINUTES, AUTH_TYPES } from "./app_lock";

export type DeviceSortOrder = "default" | "name" | "groups-first";

/**
 * The settings that are stored on the phone, and the requests that sign the user in and tell the server about the
 * phone.
 */
class PhoneSettings extends AppLock {
  override initialize(): void {
    const { NOTIFICATION_TOKEN, STORED_VALUES_READ } = PlatformInterface.Event;
    this.listenTo(PlatformInterface, NOTIFICATION_TOKEN, ({ token }: { token: string }) => {
      this.send("POST", "/mobile/register_for_push_notifications", { push_notification_token: token });
    });
    this.listenTo(PlatformInterface, STORED_VALUES_READ, () => {
      this.ensureBackwardsCompatibility();
      this.trigger("settings_changed");
    });
  }

  /** Deletes all stored values except for the server's address. */
  clear(): void {
    const host = this.getValue("host");
    PlatformInterface.clearSessionCache();
    PlatformInterface.clearStoredValues();
    if (host) this.setValue("host", host);
  }

  getHost(): string {
    return this.getValue("host") || Environment.defaultHostForEnvironment();
  }

  /**
   * Chooses the server by a URL, of which only the scheme and host are stored. Without a URL, chooses the default
   * server of the build.
   */
  setHost(address?: string): void {
    this.setValue("host", address ? Url.getHostAddress(address) : undefined);
  }

  isPointedToProductionHost(): boolean {
    return this.getHost() === Environment.PRODUCTION_HOST;
  }

  getDeviceName(): string | undefined {
    return PlatformInterface.deviceName;
  }

  getLocale(): string | undefined {
    return this.getValue("locale");
  }

  setLocale(locale?: string): void {
    this.setValue("locale", locale || "en_us");
  }

  isEnabledByAuthPin(): string | undefined {
    return this.getFlag("phone_auth_pin_enabled") ? "true" : undefined;
  }

  setEnabledByAuthPin(isEnabled: boolean): void {
    this.setValue("phone_auth_pin_enabled", isEnabled);
  }

  getDefaultLocationId(): string | undefined {
    return this.getValue("default_location_id");
  }

  setDefaultLocationId(id: string): void {
    this.setValue("default_location_id", id);
  }

  getDeviceSortOrder(): DeviceSortOrder {
    return (this.getValue("device_sort_order") || "default") as DeviceSortOrder;
  }

  setDeviceSortOrder(order: DeviceSortOrder): void {
    this.setValue("device_sort_order", order);
  }

  getAutomationShownOnDashboard(id: number): boolean {
    return this.getFlag(`dashboard_automations_${id}`);
  }

  setAutomationShownOnDashboard(id: number, isShown: boolean): void {
    this.setValue(`dashboard_automations_${id}`, isShown);
  }

  getDarkMode(): boolean {
    return this.getFlag("dark_mode");
  }

  setDarkMode(isDark: boolean): void {
    this.setValue("dark_mode", isDark);
  }

  getHandedness(): string {
    return this.getValue("handedness") ?? "right";
  }

  setHandedness(handedness: string): void {
    this.setValue("handedness", handedness);
  }

  getHasSeenThermostatSchedulingInstructions(): boolean {
    return this.getFlag("has_seen_thermostat_scheduling_instructions");
  }

  setHasSeenThermostatSchedulingInstructions(hasSeen: boolean): void {
    this.setValue("has_seen_thermostat_scheduling_instructions", hasSeen);
  }

  getShowNews(): boolean {
    return this.getFlag("show_news", true);
  }

  setShowNews(isShown: boolean): void {
    this.setValue("show_news", isShown);
  }

  getFastPolling(): boolean {
    return this.getFlag("fast_polling");
  }

  setFastPolling(isOn: boolean): void {
    this.setValue("fast_polling", isOn);
  }

  getShowPolling(): boolean {
    return this.getFlag("show_polling");
  }

  setShowPolling(isOn: boolean): void {
    this.setValue("show_polling", isOn);
  }

  getEventStreamingEnabled(): boolean {
    return this.getFlag("event_streaming_enabled");
  }

  setEventStreamingEnabled(isOn: boolean): void {
    this.setValue("event_streaming_enabled", isOn);
  }

  getDebugStreaming(): boolean {
    return this.getFlag("debug_streaming");
  }

  setDebugStreaming(isOn: boolean): void {
    this.setValue("debug_streaming", isOn);
  }

  getDebugVideo(): boolean {
    return this.getFlag("debug_video");
  }

  setDebugVideo(isOn: boolean): void {
    this.setValue("debug_video", isOn);
  }

  getMultiVideoEnabled(): boolean {
    return this.getFlag("multi_video_enabled");
  }

  setMultiVideoEnabled(isOn: boolean): void {
    this.setValue("multi_video_enabled", isOn);
  }

  getDrawUpdates(): boolean {
    return this.getFlag("draw_updates");
  }

  setDrawUpdates(isOn: boolean): void {
    this.setValue("draw_updates", isOn);
  }

  getShowSonavik(): boolean {
    return this.getFlag("sonavik", true) && this.canUseSonavik();
  }

  getShowSonavikOnStartup(): boolean {
    return this.getFlag("sonavik_on_startup") && this.canUseSonavik();
  }

  private canUseSonavik(): boolean {
    return (
      !Environment.isCommercial() &&
      PlatformInterface.isSonavikSupported() &&
      this.isPointedToProductionHost()
    );
  }

  /** Signs the user in. Resolves with the server's reply, or rejects with an error message for the user. */
  async authenticate(
    username: string,
    password: string,
    parameters: object = {},
  ): Promise<AuthenticateReply> {
    const body = {
      login: username,
      password,
      device_uuid: PlatformInterface.deviceUUID,
      is_commercial: Environment.isCommercial(),
      ...parameters,
    };
    const reply = await http
      .send<AuthenticateReply>({
        url: `${this.getHost()}/mobile/authenticate`,
        method: "POST",
        contentType: "application/json",
        data: JSON.stringify(body),
      })
      .catch((request) => ({ ...request.responseJSON, success: false }) as AuthenticateReply);
    if (!reply || reply.success === false) throw getRefusal(reply) ?? getTexts(texts).unknownError;
    return reply;
  }

  obtainPushNotificationToken(): void {
    PlatformInterface.obtainPushNotificationToken();
  }

  /** Tells the server that this phone doesn't use geofencing. */
  publish(): void {
    this.send("PUT", "/mobile/settings", { geofencing_enabled: "false" });
  }

  private send(method: string, path: string, fields: Record<string, string>): void {
    http.send({ url: this.getHost() + path, method, data: fields });
  }
}

interface AuthenticateReply {
  success?: boolean;
  result?: Record<string, unknown>;
  [extra: string]: unknown;
}

export const LocalSettings = new PhoneSettings();

setLocaleSource({
  getChosenLocale: () => LocalSettings.getLocale(),
  getPhoneLocale: () => PlatformInterface.getAppInfo().currentLocale,
  listen: (onChange) => LocalSettings.on("settings_changed", onChange),
});
