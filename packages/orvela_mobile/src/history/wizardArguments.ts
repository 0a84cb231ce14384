/** The page arguments of the wizards that set up devices. Every step passes them on to the next. */
import type {
  KV508EnrollmentWizardState,
  ZephlinEnrollmentWizardState,
} from "orvela_mobile/flux_like/store/initial_state";

interface WizardArguments {
  /** Opens the page after the wizard, when the device works or the wizard can't go on. */
  onWizardFinish: () => void;
  /** Cleans up. Called once, when the wizard's page closes for whatever reason. */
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
 * The addresses of the clips that show what to do at a KV508 thermostat. The clips are part of the app, since the
 * phone has no internet there.
 */
export type KV508WizardVideos = Record<ClipName, string>;

export interface WifiConfigurationArguments extends WizardArguments {
  /** The time at which the service last heard from the device. */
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
