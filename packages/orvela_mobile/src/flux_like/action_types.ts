import type { ServerError } from "orvela_mobile/formatServerErrors";
import type { BaseModel } from "orvela_mobile/models/base_model";
import type { Location } from "orvela_mobile/models/location";

/** An entry in the event list of the demo. */
export interface DemoModeEvent {
  device_name: string;
  user_name: string;
  description: string;
  /** The time in ISO 8601, UTC. */
  occurred_at: string;
}

interface SonavikState {
  recording?: boolean;
  loading?: boolean;
  detail?: string;
}

/** A resource with a name, such as a device or an automation. */
export type NamedResource = BaseModel<{ id?: string; name?: string }>;

/** All actions of the app with their arguments. */
export interface ActionArguments {
  APP_ENTER_DEMO_MODE: [];
  APP_FIRST_DEMO_VISIT: [];
  APP_IS_CURRENTLY_POLLING_ENROLLMENT_STATUS: [];
  APP_IS_NO_LONGER_POLLING_ENROLLMENT_STATUS: [];
  APP_LAUNCH: [];
  APP_LOG_IN: [mobileId: string, apiKey: string, setupStep?: string | null, locale?: string | null];
  APP_LOG_OUT: [options?: { failedAuthentication?: boolean }];
  APP_MOUNT_VIEW: [];
  APP_PAUSE: [];
  APP_REAUTHORIZE_FROM_RESUME: [];
  APP_RESET_PASSWORD_CODE: [code: string];
  APP_RESUME: [];
  APP_SOFT_RESTART: [];
  APP_TRANSFER_ACCOUNT_CODE: [code: string];
  APP_TRANSFER_ACCOUNT_SUCCESS: [message: string];
  AUTH_LOCKOUT_ENDED: [];
  CANCEL_FINGERPRINT: [];
  CHECK_NETWORK_STATUS: [];
  DEMO_MODE_EVENT: [model: NamedResource, description: string, userName?: string, occurredAt?: string];
  DISABLE_LOCATION_POLLING: [];
  ENABLE_LOCATION_POLLING: [];
  FAST_POPULATE_SESSION: [];
  HIDE_SPINNER: [];
  HIDE_TOAST: [message: string];
  INIT_CONNECTION_TRACKING: [];
  LOCATION_CHANGE: [location: Location];
  LOCATION_POLL_FINISHED: [];
  LOCATION_POLL_TIMER: [];
  LOCATION_UNREGISTER_THIRDPARTY: [href: string];
  NETWORK_CONNECTION_DOWN: [];
  NETWORK_CONNECTION_UP: [];
  NETWORK_REQUEST_TIMEOUT: [];
  OBTAIN_PUSH_NOTIFICATION_TOKEN: [];
  PARSED_DEMO_MODE_EVENT: [event: DemoModeEvent, model: NamedResource];
  PIN_RESET: [];
  POPULATE_SESSION: [];
  PUBLISH_SETTINGS_TO_SERVER: [];
  REFRESH_LOCATION: [];
  REFRESH_LOCATION_AND_RETURN_TO_DASHBOARD: [];
  REFRESH_SESSION_AND_RETURN_TO_DASHBOARD: [];
  RESOURCE_CHANGE_NAME_REQUEST: [href: string, name: string];
  RUN_PROMISE_WITH_SPINNER: [
    operation: () => PromiseLike<unknown>,
    message?: string,
    /**
     * Aborting this signal hides the spinner before the operation has ended. Meant for operations that load data for
     * a page.
     */
    signal?: AbortSignal,
  ];
  SAVE_NEW_PIN: [pin: string];
  SCREEN_READER_RUNNING_CHANGED: [isRunning: boolean];
  SERVERSIDE_ERROR_OCCURRED: [errors: ServerError[]];
  SESSION_POPULATED: [];
  SETUP_LOCATION_POLLING: [];
  SHOW_CHOICES: [];
  SHOW_NEWS: [];
  SHOW_NEWS_FROM_STARTUP: [];
  SHOW_SPINNER: [message?: string];
  SHOW_TOAST: [message: string, isPrivate?: boolean];
  SONAVIK_STATE_UPDATE: [state: SonavikState];
  START_LISTENING_TO_PLATFORM_BACK_BUTTON: [];
  START_LISTENING_TO_PLATFORM_EVENTS: [];
  START_SONAVIK_LISTENER: [];
  START_SONAVIK_LISTENER_FROM_STARTUP: [];
  STOP_SONAVIK_LISTENER: [];
  TEARDOWN_LOCATION_POLLING: [];
  UPDATE_SONAVIK_HOME_PROFILE: [location: Location];
  VALIDATE_FINGERPRINT: [];
  VALIDATE_PIN: [pin: string];
  VIDEO_PLAYER_NOT_VISIBLE: [];
  VIDEO_PLAYER_VISIBLE: [];
}

export type ActionType = keyof ActionArguments;
