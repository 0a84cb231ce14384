/** The steps that all wizards for KV508 thermostats share: connecting to the thermostat and choosing its network. */
import { is508ConfigurationPossible } from "orvela_mobile/api/kv508";
import type { WizardStep } from "orvela_mobile/components/Wizard/defineWizard";
import { StepChooseWifiNetwork } from "orvela_mobile/components/Wizard/FaceplateShared/StepChooseWifiNetwork";
import { StepWriteInNetwork } from "orvela_mobile/components/Wizard/FaceplateShared/StepWriteInNetwork";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { WizardErrorStep } from "orvela_mobile/components/Wizard/WizardErrorStep";
import { WizardMilestones } from "orvela_mobile/components/Wizard/WizardMilestones";
import type { WizardMoves } from "orvela_mobile/components/Wizard/wizardMoves";
import type { ChosenNetwork, WifiNetwork } from "orvela_mobile/flux_like/store/initial_state";
import type { KV508WizardVideos } from "orvela_mobile/history/wizardArguments";
import { KV508Shared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import type { Text } from "ov-components/Locales/Text";
import { SpinnerVerifyUserKey } from "./SpinnerVerifyUserKey";
import { StepConnectTo508AdHoc } from "./StepConnectTo508AdHoc";
import { StepEnterUserKey } from "./StepEnterUserKey";
import { StepLookForUserKey } from "./StepLookForUserKey";
import { showAtThermostat } from "./showAtThermostat";

interface Findings {
  userKey: string | null;
  networks: WifiNetwork[] | null;
  chosenNetwork: ChosenNetwork | null;
}

interface Wizard extends WizardMoves<string, Findings> {
  record: Findings;
  given: { wizardVideos: KV508WizardVideos };
}

interface WizardSpecifics<Menu, Join, Connect, Choose, Next> {
  /** The first part of the steps' paths, such as "02_connect_device_to_thermostat", for each group of steps. */
  groups: { menu: Menu; join: Join; connect: Connect; choose: Choose };
  /** The wizard's own steps that follow after the steps that all wizards for KV508 thermostats share. */
  next: Record<"start" | "menuOpened" | "phoneConnected" | "keyVerified" | "networkChosen", Next>;
  texts: { connectNext: Text };
  milestones: Record<string, Text>;
  /**
   * The value of the progress bar at the step in which the user turns on the thermostat's access point. `completeCount`
   * is the number of milestones that are complete after this step.
   */
  progress: number;
  completeCount: number;
}

export const createJoinModeSteps = <
  Menu extends string,
  Join extends string,
  Connect extends string,
  Choose extends string,
  Next extends string,
>({
  groups: { menu, join, connect, choose },
  next,
  texts: { connectNext },
  milestones,
  progress,
  completeCount,
}: WizardSpecifics<Menu, Join, Connect, Choose, Next>) => {
  const steps = {
    "": {
      skipTo: () =>
        is508ConfigurationPossible() ? next.start : "errors/ErrorClientUnableToConnectToThermostat",
    },
    "errors/ErrorClientUnableToConnectToThermostat": {
      render: () => <WizardErrorStep texts={[texts.unableToConnect]} />,
    },

    [`${menu}/StepPressMenuButtonOn508`]: {
      progress: 1,
      continueTo: `${menu}/StepSelectWifiFrom508Menu`,
      render: showAtThermostat("openMenu", texts.pressMenuButton),
    },
    [`${menu}/StepSelectWifiFrom508Menu`]: {
      progress: 2,
      continueTo: next.menuOpened,
      render: showAtThermostat("selectWifi", texts.selectWifi),
    },

    [`${join}/StepStartAdHocModeOn508`]: {
      progress,
      continueTo: `${join}/StepWaitFor508AdHocModeToStart`,
      render: showAtThermostat("joinNetwork", texts.startAdHocMode),
    },
    [`${join}/StepWaitFor508AdHocModeToStart`]: {
      progress: progress + 1,
      continueTo: `${join}/StepSuccessfullyStartedAdHocModeOn508`,
      render: showAtThermostat("waitForJoinModeToStart", texts.waitForAdHocModeTemplate),
    },
    [`${join}/StepSuccessfullyStartedAdHocModeOn508`]: {
      progress: progress + 2,
      continueTo: `${connect}/StepConnectTo508AdHoc`,
      render: () => (
        <TextStep texts={[texts.isInJoinMode]} hints={[connectNext]}>
          <WizardMilestones milestones={milestones} completeCount={completeCount} />
        </TextStep>
      ),
    },

    [`${connect}/StepConnectTo508AdHoc`]: {
      progress: progress + 3,
      continueTo: next.phoneConnected,
      render: () => <StepConnectTo508AdHoc />,
    },
    "errors/ErrorCouldNotConnectTo508AdHoc": {
      render: () => <WizardErrorStep texts={[texts.couldNotConnect, texts.tryConnectingAgain]} />,
    },
    [`${connect}/StepLookForUserKey`]: {
      continueTo: `${connect}/StepEnterUserKey`,
      render: ({ given }) => <StepLookForUserKey clip={given.wizardVideos.findUserKeyOnScreen} />,
    },
    [`${connect}/StepEnterUserKey`]: {
      render: ({ push }) => (
        <StepEnterUserKey onKeyEntered={(userKey) => push(`${connect}/SpinnerVerifyUserKey`, { userKey })} />
      ),
    },
    [`${connect}/SpinnerVerifyUserKey`]: {
      render: ({ record, replace }) => (
        <SpinnerVerifyUserKey
          userKey={record.userKey}
          showNextStep={() => replace(next.keyVerified)}
          showKeyError={() => replace("errors/ErrorInvalidUserKey")}
          showConnectionError={() => replace("errors/ErrorCouldNotConnectTo508AdHoc")}
        />
      ),
    },
    "errors/ErrorInvalidUserKey": {
      render: () => <WizardErrorStep texts={[texts.invalidKey, texts.enterKeyAgain]} />,
    },
    [`${connect}/StepSuccessfullyConnectedTo508AdHoc`]: {
      progress: progress + 4,
      continueTo: `${choose}/StepChooseWifiNetworkFor508ToConnectTo`,
      render: () => (
        <TextStep texts={[texts.isConnected]} hints={[texts.networkNext]}>
          <WizardMilestones milestones={milestones} completeCount={completeCount + 1} />
        </TextStep>
      ),
    },

    [`${choose}/StepChooseWifiNetworkFor508ToConnectTo`]: {
      progress: progress + 5,
      render: ({ record, push }) => (
        <StepChooseWifiNetwork
          message={texts.chooseNetwork}
          networks={record.networks}
          showNextStep={(chosenNetwork) => push(next.networkChosen, { chosenNetwork })}
          enterManually={() => push(`${choose}/StepWriteInNetworkFor508ToConnectTo`)}
        />
      ),
    },
    [`${choose}/StepWriteInNetworkFor508ToConnectTo`]: {
      progress: progress + 5,
      render: ({ push }) => (
        <StepWriteInNetwork
          message={texts.writeInNetwork}
          showNextStep={(chosenNetwork) => push(next.networkChosen, { chosenNetwork })}
        />
      ),
    },
  } satisfies Record<string, WizardStep<string, Wizard>>;
  type Shared = SharedStep<Menu, Join, Connect, Choose>;
  return steps as Record<Shared, WizardStep<Shared | NoInfer<Next>, Wizard>>;
};

/** The paths of the steps that all KV508 wizards share. They are listed here, since TypeScript can't infer them. */
type SharedStep<Menu extends string, Join extends string, Connect extends string, Choose extends string> =
  | ""
  | `errors/Error${"ClientUnableToConnectToThermostat" | "CouldNotConnectTo508AdHoc" | "InvalidUserKey"}`
  | `${Menu}/Step${"PressMenuButtonOn508" | "SelectWifiFrom508Menu"}`
  | `${Join}/Step${"StartAdHocModeOn508" | "WaitFor508AdHocModeToStart" | "SuccessfullyStartedAdHocModeOn508"}`
  | `${Connect}/Step${"ConnectTo508AdHoc" | "LookForUserKey" | "EnterUserKey" | "SuccessfullyConnectedTo508AdHoc"}`
  | `${Connect}/SpinnerVerifyUserKey`
  | `${Choose}/Step${"ChooseWifi" | "WriteIn"}NetworkFor508ToConnectTo`;
