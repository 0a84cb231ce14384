import { is508ConfigurationPossible } from "orvela_mobile/api/kv508";
import { defineWizard } from "orvela_mobile/components/Wizard/defineWizard";
import { InstructionalVideo } from "orvela_mobile/components/Wizard/InstructionalVideo";
import { connectionErrors } from "orvela_mobile/components/Wizard/KV508Shared/connectionErrors";
import { showAtThermostat } from "orvela_mobile/components/Wizard/KV508Shared/showAtThermostat";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { WizardErrorStep } from "orvela_mobile/components/Wizard/WizardErrorStep";
import { WizardMilestones } from "orvela_mobile/components/Wizard/WizardMilestones";
import { WizardTimer } from "orvela_mobile/components/Wizard/WizardTimer";
import {
  KV508EnrollmentWizardTitle,
  KV508EnrollmentWizard as texts,
} from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508EnrollmentWizard";
import { KV508Shared } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import { SpinnerFetchEnrollmentDetailsFromOrvela } from "./SpinnerFetchEnrollmentDetailsFromOrvela";

const Milestones = ({ completeCount }: { completeCount: number }) => (
  <WizardMilestones milestones={texts.milestones} completeCount={completeCount} />
);

/** Enrols a KV508 thermostat through the access point that it opens in its join mode. */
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
    ...connectionErrors,
    "": {
      skipTo: () =>
        is508ConfigurationPossible()
          ? "00_prepare_enrollment/StepEnrollmentOverview"
          : "errors/ErrorClientUnableToConnectToThermostat",
    },
    "00_prepare_enrollment/StepEnrollmentOverview": {
      progress: 0,
      continueTo: "00_prepare_enrollment/SpinnerFetchEnrollmentDetailsFromOrvela",
      render: () => (
        <TextStep texts={[texts.overview]} hints={[texts.timeLimit, texts.start]}>
          <Milestones completeCount={0} />
        </TextStep>
      ),
    },
    "00_prepare_enrollment/SpinnerFetchEnrollmentDetailsFromOrvela": {
      skipTo: ({ record }) =>
        record.detailsHaveBeenFetched && "01_putting_thermostat_in_join_mode/StepPressMenuButtonOn508",
      render: ({ given, write, replace }) => (
        <SpinnerFetchEnrollmentDetailsFromOrvela
          fetchEnrollmentDetails={given.fetchEnrollmentDetails}
          showNextStep={(details) => write({ ...details, detailsHaveBeenFetched: true })}
          showError={() => replace("errors/ErrorOrvelaFailedToProvideEnrollmentDetails")}
        />
      ),
    },
    "errors/ErrorOrvelaFailedToProvideEnrollmentDetails": {
      render: () => <WizardErrorStep texts={[texts.noDetails]} />,
    },
    "01_putting_thermostat_in_join_mode/StepPressMenuButtonOn508": {
      progress: 1,
      continueTo: "01_putting_thermostat_in_join_mode/StepSelectWifiFrom508Menu",
      render: showAtThermostat("openMenu", KV508Shared.pressMenuButton),
    },
    "01_putting_thermostat_in_join_mode/StepSelectWifiFrom508Menu": {
      progress: 2,
      continueTo: "01_putting_thermostat_in_join_mode/StepSelectNetworkFrom508Menu",
      render: showAtThermostat("selectWifi", KV508Shared.selectWifi),
    },
    "01_putting_thermostat_in_join_mode/StepSelectNetworkFrom508Menu": {
      progress: 3,
      continueTo: "01_putting_thermostat_in_join_mode/StepStartAdHocModeOn508",
      render: showAtThermostat("selectNetworkToJoin", KV508Shared.selectNetwork),
    },
    "01_putting_thermostat_in_join_mode/StepStartAdHocModeOn508": {
      progress: 4,
      continueTo: "01_putting_thermostat_in_join_mode/StepWaitFor508AdHocModeToStart",
      render: showAtThermostat("joinNetwork", KV508Shared.startAdHocMode),
    },
    "01_putting_thermostat_in_join_mode/StepWaitFor508AdHocModeToStart": {
      progress: 5,
      continueTo: "01_putting_thermostat_in_join_mode/StepSuccessfullyStartedAdHocModeOn508",
      render: showAtThermostat("waitForJoinModeToStart", KV508Shared.waitForAdHocModeTemplate),
    },
    "01_putting_thermostat_in_join_mode/StepSuccessfullyStartedAdHocModeOn508": {
      progress: 6,
      render: () => (
        <TextStep texts={[KV508Shared.isInJoinMode]} hints={[texts.connectNext]}>
          <Milestones completeCount={1} />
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
