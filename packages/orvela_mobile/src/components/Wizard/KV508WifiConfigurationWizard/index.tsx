import {
  disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
  getVisibleWifiNetworks,
  is508ConfigurationPossible,
} from "orvela_mobile/api/kv508";
import { createReconnectSteps } from "orvela_mobile/components/Wizard/createReconnectSteps";
import { defineWizard } from "orvela_mobile/components/Wizard/defineWizard";
import { StepChooseWifiNetwork } from "orvela_mobile/components/Wizard/FaceplateShared/StepChooseWifiNetwork";
import { StepWriteInNetwork } from "orvela_mobile/components/Wizard/FaceplateShared/StepWriteInNetwork";
import { connectionErrors } from "orvela_mobile/components/Wizard/KV508Shared/connectionErrors";
import { SpinnerVerifyUserKey } from "orvela_mobile/components/Wizard/KV508Shared/SpinnerVerifyUserKey";
import { StepConnectTo508AdHoc } from "orvela_mobile/components/Wizard/KV508Shared/StepConnectTo508AdHoc";
import { StepEnterUserKey } from "orvela_mobile/components/Wizard/KV508Shared/StepEnterUserKey";
import { StepLookForUserKey } from "orvela_mobile/components/Wizard/KV508Shared/StepLookForUserKey";
import { showAtThermostat } from "orvela_mobile/components/Wizard/KV508Shared/showAtThermostat";
import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { WizardMilestones } from "orvela_mobile/components/Wizard/WizardMilestones";
import { KV508Shared } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import {
  KV508WifiConfigurationWizardTitle,
  KV508WifiConfigurationWizard as texts,
} from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508WifiConfigurationWizard";

const Milestones = ({ completeCount }: { completeCount: number }) => (
  <WizardMilestones milestones={texts.milestones} completeCount={completeCount} />
);

const reconnectSteps = createReconnectSteps({
  steps: {
    reconnecting: "05_thermostat_connects_to_orvela/Spinner508ConnectsToNewWifiNetwork",
    failed: "errors/ErrorThermostatDidNotReconnect",
    reconnected: "05_thermostat_connects_to_orvela/Step508SuccessfullyReconnectedWithNewWifiNetwork",
  },
  texts,
  milestones: texts.milestones,
  progress: 13,
  move: "push",
  send: disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
});

/** Moves a KV508 thermostat to another Wi-Fi network, through the access point that it opens in its join mode. */
export const KV508WifiConfigurationWizard = defineWizard({
  name: "KV508WifiConfigurationWizard",
  base: "/app/kv508/wifi-configuration-wizard",
  record: "kv508WifiConfiguration",
  titles: KV508WifiConfigurationWizardTitle,
  progressMaximum: 13,
  firstStep: "00_overview/StepConfigurationOverview",
  steps: {
    ...connectionErrors,
    "": {
      skipTo: () =>
        is508ConfigurationPossible()
          ? "00_overview/StepConfigurationOverview"
          : "errors/ErrorClientUnableToConnectToThermostat",
    },
    "00_overview/StepConfigurationOverview": {
      progress: 0,
      continueTo: "01_disconnect_thermostat_from_current_network/StepPressMenuButtonOn508",
      render: () => (
        <TextStep texts={[texts.overview]} hints={[texts.start]}>
          <Milestones completeCount={0} />
        </TextStep>
      ),
    },

    "01_disconnect_thermostat_from_current_network/StepPressMenuButtonOn508": {
      progress: 1,
      continueTo: "01_disconnect_thermostat_from_current_network/StepSelectWifiFrom508Menu",
      render: showAtThermostat("openMenu", KV508Shared.pressMenuButton),
    },
    "01_disconnect_thermostat_from_current_network/StepSelectWifiFrom508Menu": {
      progress: 2,
      continueTo: "01_disconnect_thermostat_from_current_network/StepSelectNetworkFrom508Menu",
      render: showAtThermostat("selectWifi", KV508Shared.selectWifi),
    },
    "01_disconnect_thermostat_from_current_network/StepSelectNetworkFrom508Menu": {
      progress: 3,
      continueTo: "01_disconnect_thermostat_from_current_network/StepLeaveNetwork",
      render: showAtThermostat("selectNetworkToLeave", KV508Shared.selectNetwork),
    },
    "01_disconnect_thermostat_from_current_network/StepLeaveNetwork": {
      progress: 4,
      continueTo: "01_disconnect_thermostat_from_current_network/StepSuccessfullyLeftNetwork",
      render: showAtThermostat("leaveNetwork", texts.leaveNetwork, texts.skipLeaving),
    },
    "01_disconnect_thermostat_from_current_network/StepSuccessfullyLeftNetwork": {
      progress: 5,
      continueTo: "02_putting_thermostat_in_join_mode/StepSelectNetworkFrom508MenuForJoin",
      render: () => (
        <TextStep texts={[texts.hasLeft]} hints={[texts.joinModeNext]}>
          <Milestones completeCount={1} />
        </TextStep>
      ),
    },

    "02_putting_thermostat_in_join_mode/StepSelectNetworkFrom508MenuForJoin": {
      progress: 6,
      continueTo: "02_putting_thermostat_in_join_mode/StepStartAdHocModeOn508",
      render: showAtThermostat("selectNetworkToJoin", KV508Shared.selectNetwork, texts.skipSelecting),
    },
    "02_putting_thermostat_in_join_mode/StepStartAdHocModeOn508": {
      progress: 7,
      continueTo: "02_putting_thermostat_in_join_mode/StepWaitFor508AdHocModeToStart",
      render: showAtThermostat("joinNetwork", KV508Shared.startAdHocMode),
    },
    "02_putting_thermostat_in_join_mode/StepWaitFor508AdHocModeToStart": {
      progress: 8,
      continueTo: "02_putting_thermostat_in_join_mode/StepSuccessfullyStartedAdHocModeOn508",
      render: showAtThermostat("waitForJoinModeToStart", KV508Shared.waitForAdHocModeTemplate),
    },
    "02_putting_thermostat_in_join_mode/StepSuccessfullyStartedAdHocModeOn508": {
      progress: 9,
      continueTo: "03_connect_device_to_thermostat/StepConnectTo508AdHoc",
      render: () => (
        <TextStep texts={[KV508Shared.isInJoinMode]} hints={[texts.connectNext]}>
          <Milestones completeCount={2} />
        </TextStep>
      ),
    },

    "03_connect_device_to_thermostat/StepConnectTo508AdHoc": {
      progress: 10,
      continueTo: "03_connect_device_to_thermostat/StepLookForUserKey",
      render: () => <StepConnectTo508AdHoc />,
    },
    "03_connect_device_to_thermostat/StepLookForUserKey": {
      continueTo: "03_connect_device_to_thermostat/StepEnterUserKey",
      render: ({ given }) => <StepLookForUserKey clip={given.wizardVideos.findUserKeyOnScreen} />,
    },
    "03_connect_device_to_thermostat/StepEnterUserKey": {
      render: ({ push }) => (
        <StepEnterUserKey
          onKeyEntered={(userKey) =>
            push("03_connect_device_to_thermostat/SpinnerVerifyUserKey", { userKey })
          }
        />
      ),
    },
    "03_connect_device_to_thermostat/SpinnerVerifyUserKey": {
      render: ({ record, replace }) => (
        <SpinnerVerifyUserKey
          userKey={record.userKey}
          showNextStep={() => replace("03_connect_device_to_thermostat/Spinner508ScansForWifiNetworks")}
          showKeyError={() => replace("errors/ErrorInvalidUserKey")}
          showConnectionError={() => replace("errors/ErrorCouldNotConnectTo508AdHoc")}
        />
      ),
    },
    "03_connect_device_to_thermostat/Spinner508ScansForWifiNetworks": {
      skipTo: ({ record }) =>
        record.networks && "03_connect_device_to_thermostat/StepSuccessfullyConnectedTo508AdHoc",
      render: ({ write, replace }) => (
        <SpinnerStep
          message={KV508Shared.scanning}
          run={getVisibleWifiNetworks}
          onSuccess={(networks) => write({ networks })}
          onFailure={() => replace("errors/ErrorCouldNotConnectTo508AdHoc")}
        />
      ),
    },
    "03_connect_device_to_thermostat/StepSuccessfullyConnectedTo508AdHoc": {
      progress: 11,
      continueTo: "04_choose_wifi_network_for_thermostat/StepChooseWifiNetworkFor508ToConnectTo",
      render: () => (
        <TextStep texts={[KV508Shared.isConnected]} hints={[KV508Shared.networkNext]}>
          <Milestones completeCount={3} />
        </TextStep>
      ),
    },

    "04_choose_wifi_network_for_thermostat/StepChooseWifiNetworkFor508ToConnectTo": {
      progress: 12,
      render: ({ record, push }) => (
        <StepChooseWifiNetwork
          message={KV508Shared.chooseNetwork}
          networks={record.networks}
          showNextStep={(chosenNetwork) =>
            push("05_thermostat_connects_to_orvela/Spinner508ConnectsToNewWifiNetwork", { chosenNetwork })
          }
          enterManually={() =>
            push("04_choose_wifi_network_for_thermostat/StepWriteInNetworkFor508ToConnectTo")
          }
        />
      ),
    },
    "04_choose_wifi_network_for_thermostat/StepWriteInNetworkFor508ToConnectTo": {
      progress: 12,
      render: ({ push }) => (
        <StepWriteInNetwork
          message={KV508Shared.writeInNetwork}
          showNextStep={(chosenNetwork) =>
            push("05_thermostat_connects_to_orvela/Spinner508ConnectsToNewWifiNetwork", { chosenNetwork })
          }
        />
      ),
    },

    ...reconnectSteps,
  },
});
