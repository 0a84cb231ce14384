/** What the wizards for devices are opened with. Every step carries it on to the next. */
import type {
  KV508EnrollmentWizardState,
  ZephlinEnrollmentWizardState,
} from "orvela_mobile/flux_like/store/initial_state";

interface WizardArguments {
  /** Leads on when the device works, or when the wizard can't go on. */
  onWizardFinish: () => void;
  /** Frees what the wizard was given. Comes once, when its page goes, whatever took it away. */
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

/** The addresses of the clips that show what to do at a KV508 thermostat. They play without a network. */
export type KV508WizardVideos = Record<ClipName, string>;

export interface WifiConfigurationArguments extends WizardArguments {
  /** When the service last heard of the device. */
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
