import {
  disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
  testCanTalkToDevice,
} from "orvela_mobile/api/zephlin";
import { defineWizard } from "orvela_mobile/components/Wizard/defineWizard";
import { SpinnerReconnects } from "orvela_mobile/components/Wizard/SpinnerReconnects";
import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { WizardErrorStep } from "orvela_mobile/components/Wizard/WizardErrorStep";
import {
  createSoftAPSteps,
  ZephlinMilestones,
} from "orvela_mobile/components/Wizard/ZephlinShared/softAPSteps";
import {
  ZephlinWifiConfigurationWizard as texts,
  ZephlinShared,
  ZephlinWifiConfigurationWizardTitle,
} from "ov-components/Locales/sections/orvela_mobile/Wizard/Zephlin";

/** Moves a Zephlin device to another Wi-Fi network, through the access point that it opens for its set-up. */
export const ZephlinWifiConfigurationWizard = defineWizard({
  name: "ZephlinWifiConfigurationWizard",
  base: "/app/zephlin/wifi-configuration-wizard",
  record: "zephlinWifiConfiguration",
  titles: ZephlinWifiConfigurationWizardTitle,
  progressMaximum: 7,
  firstStep: "00_overview/StepConfigurationOverview",
  steps: {
    ...createSoftAPSteps({
      overview: "00_overview/StepConfigurationOverview",
      greeting: "02_connect_device_to_zephlin/SpinnerTestCanTalkToZephlin",
      connecting: "04_zephlin_connects_to_orvela/SpinnerZephlinConnectsToNewWifiNetwork",
    }),
    "00_overview/StepConfigurationOverview": {
      progress: 0,
      continueTo: "01_putting_zephlin_in_softap_mode/StepPressButtonsOnRemote",
      render: () => (
        <TextStep texts={[texts.overview]} hints={[texts.start]}>
          <ZephlinMilestones completeCount={0} />
        </TextStep>
      ),
    },
    "02_connect_device_to_zephlin/SpinnerTestCanTalkToZephlin": {
      render: ({ replace }) => (
        <SpinnerStep
          message={ZephlinShared.finding}
          run={testCanTalkToDevice}
          onSuccess={() => replace("02_connect_device_to_zephlin/StepSuccessfullyConnectedToZephlinAP")}
          onFailure={() => replace("errors/ErrorCouldNotTalkToZephlin")}
        />
      ),
    },
    "04_zephlin_connects_to_orvela/SpinnerZephlinConnectsToNewWifiNetwork": {
      render: ({ record, given, push, finish }) => (
        <SpinnerReconnects
          message={texts.reconnecting}
          send={() =>
            disableAdHocAndConnectToOrvelaUsingSSIDAndPassword(record.chosenNetwork ?? { ssid: "" })
          }
          fetchDeviceLastUpdateTime={given.fetchDeviceLastUpdateTime}
          showNextStep={() =>
            finish("04_zephlin_connects_to_orvela/StepZephlinSuccessfullyReconnectedWithNewWifiNetwork")
          }
          showError={() => push("errors/ErrorZephlinDidNotReconnect")}
        />
      ),
    },
    "errors/ErrorZephlinDidNotReconnect": {
      buttons: ({ startOver }) => ({ startOver: () => startOver() }),
      render: () => <WizardErrorStep texts={[texts.didNotReconnect]} />,
    },
    "04_zephlin_connects_to_orvela/StepZephlinSuccessfullyReconnectedWithNewWifiNetwork": {
      progress: 6,
      hasNoWayBack: true,
      buttons: ({ given }) => ({ finish: given.onWizardFinish }),
      render: ({ record }) => (
        <TextStep
          texts={[texts.hasReconnected]}
          values={{ ssid: record.chosenNetwork?.ssid }}
          hints={[texts.finish]}
        >
          <ZephlinMilestones completeCount={3} />
        </TextStep>
      ),
    },
  },
});
