import {
  disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
  setConnectionPinForOrvela,
} from "orvela_mobile/api/zephlin";
import { createEnrollmentSteps } from "orvela_mobile/components/Wizard/createEnrollmentSteps";
import { defineWizard } from "orvela_mobile/components/Wizard/defineWizard";
import { SpinnerEnrolls } from "orvela_mobile/components/Wizard/SpinnerEnrolls";
import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { WizardTimer } from "orvela_mobile/components/Wizard/WizardTimer";
import {
  createSoftAPSteps,
  ZephlinMilestones,
} from "orvela_mobile/components/Wizard/ZephlinShared/softAPSteps";
import { Enrollment } from "ov-components/Locales/sections/orvela_mobile/Wizard/Enrollment";
import {
  ZephlinEnrollmentWizard as texts,
  ZephlinEnrollmentWizardTitle,
  ZephlinShared,
} from "ov-components/Locales/sections/orvela_mobile/Wizard/Zephlin";

/** The wizard that enrols a Zephlin device through its own access point. */
export const ZephlinEnrollmentWizard = defineWizard({
  name: "ZephlinEnrollmentWizard",
  base: "/app/zephlin/enrollment-wizard",
  record: "zephlinEnrollment",
  titles: ZephlinEnrollmentWizardTitle,
  progressMaximum: 7,
  firstStep: "00_prepare_enrollment/StepEnrollmentOverview",
  renderBarItem: ({ record, startOver }) =>
    record.wizardExpiresAt && (
      <WizardTimer wizardExpiresAt={record.wizardExpiresAt} onRestart={() => startOver()} />
    ),
  steps: {
    ...createSoftAPSteps({
      overview: "00_prepare_enrollment/StepEnrollmentOverview",
      greeting: "02_connect_device_to_zephlin/SpinnerSendConnectionPinToZephlin",
      connecting: "04_zephlin_connects_to_orvela/SpinnerZephlinConnectsToWifiNetworkAndOrvela",
    }),
    ...createEnrollmentSteps({
      texts,
      milestones: ZephlinShared.milestones,
      nextStep: "01_putting_zephlin_in_softap_mode/StepPressButtonsOnRemote",
    }),
    "02_connect_device_to_zephlin/SpinnerSendConnectionPinToZephlin": {
      render: ({ record, replace }) => (
        <SpinnerStep
          message={ZephlinShared.finding}
          run={() => setConnectionPinForOrvela(record.pin ?? "")}
          onSuccess={() => replace("02_connect_device_to_zephlin/StepSuccessfullyConnectedToZephlinAP")}
          onFailure={() => replace("errors/ErrorCouldNotTalkToZephlin")}
        />
      ),
    },
    "04_zephlin_connects_to_orvela/SpinnerZephlinConnectsToWifiNetworkAndOrvela": {
      render: ({ record, finish, startOver }) => (
        <SpinnerEnrolls
          message={texts.enrolling}
          send={() =>
            disableAdHocAndConnectToOrvelaUsingSSIDAndPassword(record.chosenNetwork ?? { ssid: "" })
          }
          statusUrl={record.statusUrl}
          cancelLink={record.cancelLink}
          showNextStep={() =>
            finish("04_zephlin_connects_to_orvela/StepZephlinSuccessfullyConnected", {
              wizardExpiresAt: null,
            })
          }
          showError={(failure) => startOver("errors/ErrorServerSaidThatEnrollmentFailed", failure)}
        />
      ),
    },
    "04_zephlin_connects_to_orvela/StepZephlinSuccessfullyConnected": {
      progress: 6,
      hasNoWayBack: true,
      buttons: ({ given }) => ({ finish: given.onWizardFinish }),
      render: () => (
        <TextStep texts={[texts.isEnrolled]} hints={[Enrollment.finish]}>
          <ZephlinMilestones completeCount={3} />
        </TextStep>
      ),
    },
  },
});
