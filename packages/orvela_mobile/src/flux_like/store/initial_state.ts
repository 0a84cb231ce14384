import type { LinkRecord } from "orvela_mobile/framework/link";
import type { AppState } from "orvela_mobile/models/app_state";
import type { Session } from "orvela_mobile/models/session";
import type { DemoModeEvent } from "../action_types";

export interface WifiNetwork {
  id: string;
  ssid: string;
  secure: boolean;
  /** "OPEN", "WEP" or "WPA". Only KV508 thermostats report it. */
  security?: string;
}

export interface ChosenNetwork {
  ssid: string;
  /** Undefined for an open network that was chosen from the list. */
  password?: string;
  security?: string;
}

export interface ZephlinEnrollmentWizardState {
  detailsHaveBeenFetched: boolean;
  pin: string | null;
  statusUrl: string | null;
  cancelLink: LinkRecord | null;
  /** When the time for enrolling the device ends, in milliseconds since 1970. */
  wizardExpiresAt: number | null;
  networks: WifiNetwork[] | null;
  chosenNetwork: ChosenNetwork | null;
  errorMessage: string | null;
  isErrorRecoverable: boolean;
}

export interface KV508EnrollmentWizardState extends ZephlinEnrollmentWizardState {
  childSchemaLink: LinkRecord | null;
  /** The key from the thermostat's display, as far as the user has entered it. */
  userKey: string | null;
}

export interface StoreState {
  appState: AppState | null;
  session: Session | null;
  showAlertsBadge: boolean;
  isAuthAttemptLockedOut: boolean;
  /** Undefined until the first connection check has ended. Only false means offline. */
  isNetworkConnected: boolean | undefined;
  isAppPaused: boolean;
  /** Milliseconds since 1970. */
  appLastPausedAt: number | null;
  kv508Enrollment: KV508EnrollmentWizardState;
  kv508WifiConfiguration: Pick<KV508EnrollmentWizardState, "userKey" | "networks" | "chosenNetwork">;
  zephlinEnrollment: ZephlinEnrollmentWizardState;
  zephlinWifiConfiguration: Pick<ZephlinEnrollmentWizardState, "networks" | "chosenNetwork">;
  /** `disableStack` is the number of reasons for which location polling is paused at the moment. */
  locationPolling: { disableStack: number };
  sonavik: {
    listenOnStartupPending: boolean;
    isMicrophoneButtonActive: boolean;
    isMicrophoneButtonLoading: boolean;
  };
  newsDialogOpen: boolean;
  forceChoiceDialogOpen: boolean;
  isScreenReaderRunning: boolean;
  userCancelledFingerprint: boolean;
  backgroundLoading: boolean;
  isPlayingVideo: boolean;
  /** The events of the demo, newest first. The keys are filters of the event list, such as "device_id=7". */
  demoModeEvents: Record<string, DemoModeEvent[]>;
  currentlyPollingEnrollmentStatus: boolean;
  spinnerShown: boolean;
  spinnerMessage: string | undefined;
  /** Whether the phone's Back button works while the spinner is shown, because the page only waits for data. */
  canLeaveSpinner: boolean;
  resetPasswordCode: string | undefined;
  transferAccountCode: string | undefined;
}

/** The store's values at the start and after every log-out. */
export const initialState: StoreState = {
  appState: null,
  session: null,
  showAlertsBadge: false,
  isAuthAttemptLockedOut: false,
  isNetworkConnected: undefined,
  isAppPaused: false,
  appLastPausedAt: null,
  kv508Enrollment: {
    detailsHaveBeenFetched: false,
    pin: null,
    statusUrl: null,
    childSchemaLink: null,
    cancelLink: null,
    wizardExpiresAt: null,
    userKey: null,
    networks: null,
    chosenNetwork: null,
    errorMessage: null,
    isErrorRecoverable: true,
  },
  kv508WifiConfiguration: { userKey: null, networks: null, chosenNetwork: null },
  zephlinEnrollment: {
    detailsHaveBeenFetched: false,
    pin: null,
    statusUrl: null,
    cancelLink: null,
    wizardExpiresAt: null,
    networks: null,
    chosenNetwork: null,
    errorMessage: null,
    isErrorRecoverable: true,
  },
  zephlinWifiConfiguration: { networks: null, chosenNetwork: null },
  locationPolling: { disableStack: 0 },
  sonavik: {
    listenOnStartupPending: true,
    isMicrophoneButtonActive: false,
    isMicrophoneButtonLoading: false,
  },
  newsDialogOpen: false,
  forceChoiceDialogOpen: false,
  isScreenReaderRunning: false,
  userCancelledFingerprint: false,
  backgroundLoading: false,
  isPlayingVideo: false,
  demoModeEvents: {},
  currentlyPollingEnrollmentStatus: false,
  spinnerShown: false,
  spinnerMessage: undefined,
  canLeaveSpinner: false,
  resetPasswordCode: undefined,
  transferAccountCode: undefined,
};
