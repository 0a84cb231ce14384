import {
  disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
  getVisibleWifiNetworks,
} from "orvela_mobile/api/kv508";
import { createReconnectSteps } from "orvela_mobile/components/Wizard/createReconnectSteps";
import { defineWizard } from "orvela_mobile/components/Wizard/defineWizard";
import { createJoinModeSteps } from "orvela_mobile/components/Wizard/KV508Shared/joinModeSteps";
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

/** The wizard that changes the Wi-Fi network of a KV508 thermostat through its own access point. */
export const KV508WifiConfigurationWizard = defineWizard({
  name: "KV508WifiConfigurationWizard",
  base: "/app/kv508/wifi-configuration-wizard",
  record: "kv508WifiConfiguration",
  titles: KV508WifiConfigurationWizardTitle,
  progressMaximum: 13,
  firstStep: "00_overview/StepConfigurationOverview",
  steps: {
    ...createJoinModeSteps({
      groups: {
        menu: "01_disconnect_thermostat_from_current_network",
        join: "02_putting_thermostat_in_join_mode",
        connect: "03_connect_device_to_thermostat",
        choose: "04_choose_wifi_network_for_thermostat",
      },
      next: {
        start: "00_overview/StepConfigurationOverview",
        menuOpened: "01_disconnect_thermostat_from_current_network/StepSelectNetworkFrom508Menu",
        phoneConnected: "03_connect_device_to_thermostat/StepLookForUserKey",
        keyVerified: "03_connect_device_to_thermostat/Spinner508ScansForWifiNetworks",
        networkChosen: "05_thermostat_connects_to_orvela/Spinner508ConnectsToNewWifiNetwork",
      },
      texts,
      milestones: texts.milestones,
      progress: 7,
      completeCount: 2,
    }),
    "00_overview/StepConfigurationOverview": {
      progress: 0,
      continueTo: "01_disconnect_thermostat_from_current_network/StepPressMenuButtonOn508",
      render: () => (
        <TextStep texts={[texts.overview]} hints={[texts.start]}>
          <Milestones completeCount={0} />
        </TextStep>
      ),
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

    ...reconnectSteps,
  },
});
