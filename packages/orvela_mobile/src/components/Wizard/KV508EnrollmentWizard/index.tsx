import { is508ConfigurationPossible } from "orvela_mobile/api/kv508";
import { defineWizard } from "orvela_mobile/components/Wizard/defineWizard";
import { ErrorClientUnableToConnectToThermostat } from "orvela_mobile/components/Wizard/KV508Shared/ErrorClientUnableToConnectToThermostat";
import {
  StepPressMenuButtonOn508,
  StepSelectNetworkFrom508Menu,
  StepSelectWifiFrom508Menu,
  StepStartAdHocModeOn508,
  StepWaitFor508AdHocModeToStart,
} from "orvela_mobile/components/Wizard/KV508Shared/menuSteps";
import { WizardTimer } from "orvela_mobile/components/Wizard/WizardTimer";
import { KV508EnrollmentWizardTitle } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508EnrollmentWizard";
import {
  ErrorOrvelaFailedToProvideEnrollmentDetails,
  SpinnerFetchEnrollmentDetailsFromOrvela,
  StepEnrollmentOverview,
  StepReturnTo508HomeScreen,
  StepSuccessfullyStartedAdHocModeOn508,
} from "./steps";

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
    "": {
      skipTo: () =>
        is508ConfigurationPossible()
          ? "00_prepare_enrollment/StepEnrollmentOverview"
          : "errors/ErrorClientUnableToConnectToThermostat",
    },
    "errors/ErrorClientUnableToConnectToThermostat": {
      render: () => <ErrorClientUnableToConnectToThermostat />,
    },
    "00_prepare_enrollment/StepEnrollmentOverview": {
      progress: 0,
      continueTo: "00_prepare_enrollment/SpinnerFetchEnrollmentDetailsFromOrvela",
      render: () => <StepEnrollmentOverview />,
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
      render: () => <ErrorOrvelaFailedToProvideEnrollmentDetails />,
    },
    "01_putting_thermostat_in_join_mode/StepPressMenuButtonOn508": {
      progress: 1,
      continueTo: "01_putting_thermostat_in_join_mode/StepSelectWifiFrom508Menu",
      render: ({ given }) => <StepPressMenuButtonOn508 imageSrc={given.wizardVideos.openMenu} />,
    },
    "01_putting_thermostat_in_join_mode/StepSelectWifiFrom508Menu": {
      progress: 2,
      continueTo: "01_putting_thermostat_in_join_mode/StepSelectNetworkFrom508Menu",
      render: ({ given }) => <StepSelectWifiFrom508Menu imageSrc={given.wizardVideos.selectWifi} />,
    },
    "01_putting_thermostat_in_join_mode/StepSelectNetworkFrom508Menu": {
      progress: 3,
      continueTo: "01_putting_thermostat_in_join_mode/StepStartAdHocModeOn508",
      render: ({ given }) => (
        <StepSelectNetworkFrom508Menu imageSrc={given.wizardVideos.selectNetworkToJoin} />
      ),
    },
    "01_putting_thermostat_in_join_mode/StepStartAdHocModeOn508": {
      progress: 4,
      continueTo: "01_putting_thermostat_in_join_mode/StepWaitFor508AdHocModeToStart",
      render: ({ given }) => <StepStartAdHocModeOn508 imageSrc={given.wizardVideos.joinNetwork} />,
    },
    "01_putting_thermostat_in_join_mode/StepWaitFor508AdHocModeToStart": {
      progress: 5,
      continueTo: "01_putting_thermostat_in_join_mode/StepSuccessfullyStartedAdHocModeOn508",
      render: ({ given }) => (
        <StepWaitFor508AdHocModeToStart imageSrc={given.wizardVideos.waitForJoinModeToStart} />
      ),
    },
    "01_putting_thermostat_in_join_mode/StepSuccessfullyStartedAdHocModeOn508": {
      progress: 6,
      render: () => <StepSuccessfullyStartedAdHocModeOn508 />,
    },
    "05_recovery/StepReturnTo508HomeScreen": {
      buttons: ({ startOver }) => ({ startOver: () => startOver() }),
      render: ({ given }) => <StepReturnTo508HomeScreen imageSrc={given.wizardVideos.returnToHomeScreen} />,
    },
  },
});
