/** The page arguments of the wizards that set up devices. Every step passes them on to the next. */
import type {
  KV508EnrollmentWizardState,
  ZephlinEnrollmentWizardState,
} from "orvela_mobile/flux_like/store/initial_state";

interface WizardArguments {
  /** Opens the next page when the wizard has succeeded or can't continue. */
  onWizardFinish: () => void;
  /** Called once when the wizard's page closes for any reason, to clean up. */
  onWizardLeave?: () => void;
}

type ClipName =
  | "openMenu"
  | "selectWifi"
  | "selectNetworkToJoin"
  | "joinNetwork"
  | "waitForJoinModeToStart"
  | "selectNetworkToLeave"
  | "leaveNetwork"
  | "findUserKeyOnScreen"
  | "returnToHomeScreen";

/**
 * The URLs of the videos that show what to do at a KV508 thermostat. The videos are part of the app, since the phone
 * may be offline during the set-up.
 */
export type KV508WizardVideos = Record<ClipName, string>;

export interface WifiConfigurationArguments extends WizardArguments {
  /** Requests the time of the server's latest contact with the device. */
  fetchDeviceLastUpdateTime: () => Promise<Date | undefined>;
}

export interface KV508WifiConfigurationArguments extends WifiConfigurationArguments {
  wizardVideos: KV508WizardVideos;
}

export interface KV508EnrollmentArguments extends WizardArguments {
  wizardVideos: KV508WizardVideos;
  fetchEnrollmentDetails: () => Promise<
    Pick<KV508EnrollmentWizardState, "pin" | "statusUrl" | "cancelLink" | "childSchemaLink">
  >;
}

export interface ZephlinEnrollmentArguments extends WizardArguments {
  fetchEnrollmentDetails: () => Promise<
    Pick<ZephlinEnrollmentWizardState, "pin" | "statusUrl" | "cancelLink">
  >;
}
