import type { ZephlinEnrollmentWizardState } from "orvela_mobile/flux_like/store/initial_state";
import type { ZephlinEnrollmentArguments } from "orvela_mobile/history/wizardArguments";
import { Enrollment } from "ov-components/Locales/sections/orvela_mobile/Wizard/Enrollment";
import type { Text } from "ov-components/Locales/Text";
import { EnrollmentErrorStep } from "./EnrollmentErrorStep";
import { SpinnerFetchEnrollmentDetails } from "./SpinnerFetchEnrollmentDetails";
import { TextStep } from "./TextStep";
import { WizardErrorStep } from "./WizardErrorStep";
import { WizardMilestones } from "./WizardMilestones";
import type { WizardMoves } from "./wizardMoves";

/** The data and functions that all enrolment wizards give to their steps. */
interface Wizard extends WizardMoves<string, ZephlinEnrollmentWizardState> {
  record: ZephlinEnrollmentWizardState;
  given: ZephlinEnrollmentArguments;
}

interface WizardSpecifics<NextStep, RecoveryStep> {
  texts: { overview: Text; noDetails: Text };
  milestones: Record<string, Text>;
  /** The step that opens when the data for the enrolment have been loaded. */
  nextStep: NextStep;
  /** A step that the user must complete after a failure, before starting the wizard again. */
  recoveryStep?: RecoveryStep;
}

/** Creates the first steps of a wizard that enrols a device, and the steps that show why the enrolment has failed. */
export const createEnrollmentSteps = <NextStep extends string, RecoveryStep extends string>({
  texts,
  milestones,
  nextStep,
  recoveryStep,
}: WizardSpecifics<NextStep, RecoveryStep>) =>
  ({
    "00_prepare_enrollment/StepEnrollmentOverview": {
      progress: 0,
      continueTo: "00_prepare_enrollment/SpinnerFetchEnrollmentDetailsFromOrvela",
      render: () => (
        <TextStep texts={[texts.overview]} hints={[Enrollment.timeLimit, Enrollment.start]}>
          <WizardMilestones milestones={milestones} completeCount={0} />
        </TextStep>
      ),
    },
    "00_prepare_enrollment/SpinnerFetchEnrollmentDetailsFromOrvela": {
      skipTo: ({ record }: Wizard) => record.detailsHaveBeenFetched && nextStep,
      render: ({ given, write, replace }: Wizard) => (
        <SpinnerFetchEnrollmentDetails
          fetchEnrollmentDetails={given.fetchEnrollmentDetails}
          showNextStep={write}
          showError={() => replace("errors/ErrorOrvelaFailedToProvideEnrollmentDetails")}
        />
      ),
    },
    "errors/ErrorOrvelaFailedToProvideEnrollmentDetails": {
      render: () => <WizardErrorStep texts={[texts.noDetails]} />,
    },
    "errors/ErrorServerSaidThatEnrollmentFailed": {
      buttons: ({ record, given, startOver }: Wizard) =>
        record.isErrorRecoverable
          ? { continue: () => startOver(recoveryStep) }
          : { close: given.onWizardFinish },
      render: ({ record }: Wizard) => <EnrollmentErrorStep {...record} />,
    },
  }) as const;
