import {
  disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
  testCanTalkToDevice,
} from "orvela_mobile/api/zephlin";
import { createReconnectSteps } from "orvela_mobile/components/Wizard/createReconnectSteps";
import { defineWizard } from "orvela_mobile/components/Wizard/defineWizard";
import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import {
  createSoftAPSteps,
  ZephlinMilestones,
} from "orvela_mobile/components/Wizard/ZephlinShared/softAPSteps";
import {
  ZephlinWifiConfigurationWizard as texts,
  ZephlinShared,
  ZephlinWifiConfigurationWizardTitle,
} from "ov-components/Locales/sections/orvela_mobile/Wizard/Zephlin";

const reconnectSteps = createReconnectSteps({
  steps: {
    reconnecting: "04_zephlin_connects_to_orvela/SpinnerZephlinConnectsToNewWifiNetwork",
    failed: "errors/ErrorZephlinDidNotReconnect",
    reconnected: "04_zephlin_connects_to_orvela/StepZephlinSuccessfullyReconnectedWithNewWifiNetwork",
  },
  texts,
  milestones: ZephlinShared.milestones,
  progress: 6,
  move: "finish",
  send: disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
});

/** The wizard that changes the Wi-Fi network of a Zephlin device through its own access point. */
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
    ...reconnectSteps,
  },
});
