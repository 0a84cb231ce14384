import {
  disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
  getVisibleWifiNetworks,
  setConnectionPinForOrvela,
} from "orvela_mobile/api/kv508";
import { createEnrollmentSteps } from "orvela_mobile/components/Wizard/createEnrollmentSteps";
import { defineWizard } from "orvela_mobile/components/Wizard/defineWizard";
import { InstructionalVideo } from "orvela_mobile/components/Wizard/InstructionalVideo";
import { createJoinModeSteps } from "orvela_mobile/components/Wizard/KV508Shared/joinModeSteps";
import { showAtThermostat } from "orvela_mobile/components/Wizard/KV508Shared/showAtThermostat";
import { SpinnerEnrolls } from "orvela_mobile/components/Wizard/SpinnerEnrolls";
import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { WizardMilestones } from "orvela_mobile/components/Wizard/WizardMilestones";
import { WizardTimer } from "orvela_mobile/components/Wizard/WizardTimer";
import { Enrollment } from "ov-components/Locales/sections/orvela_mobile/Wizard/Enrollment";
import {
  KV508EnrollmentWizardTitle,
  KV508EnrollmentWizard as texts,
} from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508EnrollmentWizard";
import { KV508Shared } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import { StepConfigure508ChildSchema } from "./StepConfigure508ChildSchema";

const Milestones = ({ completeCount }: { completeCount: number }) => (
  <WizardMilestones milestones={texts.milestones} completeCount={completeCount} />
);

/** The wizard that enrols a KV508 thermostat through its own access point. */
export const KV508EnrollmentWizard = defineWizard({
  name: "KV508EnrollmentWizard",
  base: "/app/kv508/enrollment-wizard",
  record: "kv508Enrollment",
  titles: KV508EnrollmentWizardTitle,
  progressMaximum: 10,
  firstStep: "00_prepare_enrollment/StepEnrollmentOverview",
  renderBarItem: ({ record, startOver }) =>
    record.wizardExpiresAt && (
      <WizardTimer
        wizardExpiresAt={record.wizardExpiresAt}
        onRestart={() => startOver("05_recovery/StepReturnTo508HomeScreen")}
      />
    ),
  steps: {
    ...createJoinModeSteps({
      groups: {
        menu: "01_putting_thermostat_in_join_mode",
        join: "01_putting_thermostat_in_join_mode",
        connect: "02_connect_device_to_thermostat",
        choose: "03_choose_wifi_network_for_thermostat",
      },
      next: {
        start: "00_prepare_enrollment/StepEnrollmentOverview",
        menuOpened: "01_putting_thermostat_in_join_mode/StepSelectNetworkFrom508Menu",
        phoneConnected: "02_connect_device_to_thermostat/Spinner508ScansForWifiNetworks",
        keyVerified: "02_connect_device_to_thermostat/SpinnerSendConnectionPinTo508",
        networkChosen: "04_thermostat_connects_to_orvela/Spinner508ConnectsToWifiNetworkAndOrvela",
      },
      texts,
      milestones: texts.milestones,
      progress: 4,
      completeCount: 1,
    }),
    ...createEnrollmentSteps({
      texts,
      milestones: texts.milestones,
      nextStep: "01_putting_thermostat_in_join_mode/StepPressMenuButtonOn508",
      recoveryStep: "05_recovery/StepReturnTo508HomeScreen",
    }),
    "01_putting_thermostat_in_join_mode/StepSelectNetworkFrom508Menu": {
      progress: 3,
      continueTo: "01_putting_thermostat_in_join_mode/StepStartAdHocModeOn508",
      render: showAtThermostat("selectNetworkToJoin", KV508Shared.selectNetwork),
    },
    "02_connect_device_to_thermostat/Spinner508ScansForWifiNetworks": {
      render: ({ replace }) => (
        <SpinnerStep
          message={KV508Shared.scanning}
          run={getVisibleWifiNetworks}
          onSuccess={(networks) =>
            replace("02_connect_device_to_thermostat/StepLookForUserKey", { networks })
          }
          onFailure={() => replace("errors/ErrorCouldNotConnectTo508AdHoc")}
        />
      ),
    },
    "02_connect_device_to_thermostat/SpinnerSendConnectionPinTo508": {
      render: ({ record, replace }) => (
        <SpinnerStep
          message={texts.authenticating}
          run={() => setConnectionPinForOrvela(record.pin ?? "", record.userKey ?? "")}
          onSuccess={() => replace("02_connect_device_to_thermostat/StepSuccessfullyConnectedTo508AdHoc")}
          onFailure={() => replace("errors/ErrorCouldNotConnectTo508AdHoc")}
        />
      ),
    },

    "04_thermostat_connects_to_orvela/Spinner508ConnectsToWifiNetworkAndOrvela": {
      render: ({ record, finish, startOver }) => (
        <SpinnerEnrolls
          message={texts.enrolling}
          send={() =>
            disableAdHocAndConnectToOrvelaUsingSSIDAndPassword(
              record.chosenNetwork ?? { ssid: "" },
              record.userKey ?? "",
            )
          }
          statusUrl={record.statusUrl}
          cancelLink={record.cancelLink}
          showNextStep={() =>
            finish(
              record.childSchemaLink
                ? "04_thermostat_connects_to_orvela/StepConfigure508ChildSchema"
                : "04_thermostat_connects_to_orvela/Step508SuccessfullyConnected",
              { wizardExpiresAt: null },
            )
          }
          showError={(failure) => startOver("errors/ErrorServerSaidThatEnrollmentFailed", failure)}
        />
      ),
    },
    "04_thermostat_connects_to_orvela/StepConfigure508ChildSchema": {
      hasNoWayBack: true,
      render: ({ record, replace }) =>
        record.childSchemaLink && (
          <StepConfigure508ChildSchema
            childSchemaLink={record.childSchemaLink}
            showNextStep={() => replace("04_thermostat_connects_to_orvela/Step508SuccessfullyConnected")}
          />
        ),
    },
    "04_thermostat_connects_to_orvela/Step508SuccessfullyConnected": {
      progress: 10,
      hasNoWayBack: true,
      buttons: ({ given }) => ({ finish: given.onWizardFinish }),
      render: () => (
        <TextStep texts={[texts.isEnrolled]} hints={[Enrollment.finish]}>
          <Milestones completeCount={3} />
        </TextStep>
      ),
    },

    "05_recovery/StepReturnTo508HomeScreen": {
      buttons: ({ startOver }) => ({ startOver: () => startOver() }),
      render: ({ given }) => (
        <TextStep texts={[texts.returnToHomeScreen]} hints={[texts.thenStartOver]}>
          <InstructionalVideo src={given.wizardVideos.returnToHomeScreen} />
        </TextStep>
      ),
    },
  },
});
