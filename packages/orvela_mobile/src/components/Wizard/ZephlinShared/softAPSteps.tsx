/** The steps that all wizards for Zephlin devices share: connecting to the device and choosing its network. */
import { getVisibleWifiNetworks, isZephlinConfigurationPossible } from "orvela_mobile/api/zephlin";
import { buildSettings } from "orvela_mobile/build_settings";
import { StepChooseWifiNetwork } from "orvela_mobile/components/Wizard/FaceplateShared/StepChooseWifiNetwork";
import { StepWriteInNetwork } from "orvela_mobile/components/Wizard/FaceplateShared/StepWriteInNetwork";
import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { WifiInstructions } from "orvela_mobile/components/Wizard/WifiInstructions";
import { WizardErrorStep } from "orvela_mobile/components/Wizard/WizardErrorStep";
import { WizardMilestones } from "orvela_mobile/components/Wizard/WizardMilestones";
import type { WizardMoves } from "orvela_mobile/components/Wizard/wizardMoves";
import type { ChosenNetwork, WifiNetwork } from "orvela_mobile/flux_like/store/initial_state";
import { ZephlinShared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/Zephlin";
import { Theme } from "ov-components/Theme";

interface Networks {
  networks: WifiNetwork[] | null;
  chosenNetwork: ChosenNetwork | null;
}

interface Wizard extends WizardMoves<string, Networks> {
  record: Networks;
}

export const ZephlinMilestones = ({ completeCount }: { completeCount: number }) => (
  <WizardMilestones milestones={texts.milestones} completeCount={completeCount} />
);

interface WizardSpecifics<Overview, Greeting, Connecting> {
  /** The wizard's first step. */
  overview: Overview;
  /** The step that first contacts the device. */
  greeting: Greeting;
  /** The step that sends the name and password of the chosen Wi-Fi network to the device. */
  connecting: Connecting;
}

export const createSoftAPSteps = <
  Overview extends string,
  Greeting extends string,
  Connecting extends string,
>({
  overview,
  greeting,
  connecting,
}: WizardSpecifics<Overview, Greeting, Connecting>) => {
  // Stores the chosen network without its kind of encryption, which Zephlin devices don't need.
  const choose =
    ({ push }: Wizard) =>
    ({ ssid, password }: ChosenNetwork) =>
      push(connecting, { chosenNetwork: { ssid, ...(password && { password }) } });

  return {
    "": {
      skipTo: () =>
        isZephlinConfigurationPossible() ? overview : "errors/ErrorClientUnableToConnectToZephlin",
    },
    "errors/ErrorClientUnableToConnectToZephlin": {
      render: () => <WizardErrorStep texts={[texts.unableToConnect]} />,
    },

    "01_putting_zephlin_in_softap_mode/StepPressButtonsOnRemote": {
      progress: 1,
      continueTo: "01_putting_zephlin_in_softap_mode/StepSuccessfullyStartedSoftAPModeOnZephlin",
      render: () => <TextStep texts={[texts.pressButtons, texts.thenContinue]} />,
    },
    "01_putting_zephlin_in_softap_mode/StepSuccessfullyStartedSoftAPModeOnZephlin": {
      progress: 2,
      continueTo: "02_connect_device_to_zephlin/StepConnectDeviceToZephlinAP",
      render: () => (
        <TextStep texts={[texts.isInSoftAPMode]} hints={[texts.connectNext]}>
          <ZephlinMilestones completeCount={1} />
        </TextStep>
      ),
    },

    "02_connect_device_to_zephlin/StepConnectDeviceToZephlinAP": {
      progress: 3,
      continueTo: greeting,
      render: () => <StepConnectDeviceToZephlinAP />,
    },
    "errors/ErrorCouldNotTalkToZephlin": {
      render: () => <WizardErrorStep texts={[texts.couldNotConnect, texts.tryConnectingAgain]} />,
    },
    "02_connect_device_to_zephlin/StepSuccessfullyConnectedToZephlinAP": {
      progress: 4,
      continueTo: "03_choose_wifi_network_for_zephlin/SpinnerZephlinScansForWifiNetworks",
      render: () => (
        <TextStep texts={[texts.isConnected]} hints={[texts.networkNext]}>
          <ZephlinMilestones completeCount={2} />
        </TextStep>
      ),
    },

    "03_choose_wifi_network_for_zephlin/SpinnerZephlinScansForWifiNetworks": {
      skipTo: ({ record }: Wizard) =>
        record.networks && "03_choose_wifi_network_for_zephlin/StepChooseWifiNetworkForZephlinToConnectTo",
      render: ({ write, replace }: Wizard) => (
        <SpinnerStep
          message={texts.scanning}
          run={getVisibleWifiNetworks}
          onSuccess={(networks) => write({ networks })}
          onFailure={() => replace("errors/ErrorZephlinFailedToScanForNetworks")}
        />
      ),
    },
    "errors/ErrorZephlinFailedToScanForNetworks": {
      render: () => <WizardErrorStep texts={[texts.failedToScan, texts.tryScanningAgain]} />,
    },
    "03_choose_wifi_network_for_zephlin/StepChooseWifiNetworkForZephlinToConnectTo": {
      progress: 5,
      render: (wizard: Wizard) => (
        <StepChooseWifiNetwork
          message={texts.chooseNetwork}
          networks={wizard.record.networks}
          showNextStep={choose(wizard)}
          enterManually={() =>
            wizard.push("03_choose_wifi_network_for_zephlin/StepWriteInNetworkForZephlinToConnectTo")
          }
        />
      ),
    },
    "03_choose_wifi_network_for_zephlin/StepWriteInNetworkForZephlinToConnectTo": {
      progress: 5,
      render: (wizard: Wizard) => (
        <StepWriteInNetwork message={texts.writeInNetwork} showNextStep={choose(wizard)} />
      ),
    },
  } as const;
};

function StepConnectDeviceToZephlinAP() {
  const { ssidPrefix, password } = buildSettings.zephlinAccessPoint;
  return (
    <WifiInstructions
      introduction={texts.connectToAccessPoint}
      ios={[texts.chooseOnIOS, texts.enterPassword]}
      android={[
        texts.tapHomeOnAndroid,
        texts.openSettingsOnAndroid,
        texts.selectWifiOnAndroid,
        texts.chooseOnAndroid,
        texts.enterPassword,
      ]}
      windows={[texts.chooseOnWindows, texts.enterPasswordOnWindows]}
      others={[texts.chooseAnywhere]}
      values={{
        ssid: ssidPrefix,
        password: <b style={{ fontWeight: Theme.Font.WEIGHT_BOLD }}>{password}</b>,
      }}
    />
  );
}
