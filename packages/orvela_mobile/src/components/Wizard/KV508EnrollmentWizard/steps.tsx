/** The steps that only this wizard has. */
import { InstructionalVideo } from "orvela_mobile/components/Wizard/InstructionalVideo";
import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { WizardErrorStep } from "orvela_mobile/components/Wizard/WizardErrorStep";
import { WizardMilestones } from "orvela_mobile/components/Wizard/WizardMilestones";
import { WizardStepWrapper } from "orvela_mobile/components/Wizard/WizardStepWrapper";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { KV508EnrollmentArguments } from "orvela_mobile/history/wizardArguments";
import { KV508EnrollmentWizard as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508EnrollmentWizard";
import { useTexts } from "ov-components/Locales/useTexts";

const TIME_LIMIT = 10 * 60_000;

function Milestones({ completeCount }: { completeCount: number }) {
  const { milestones } = useTexts(texts);
  return <WizardMilestones milestones={Object.values(milestones)} completeCount={completeCount} />;
}

export function StepEnrollmentOverview() {
  const { overview, timeLimit, start } = useTexts(texts);
  return (
    <WizardStepWrapper addButtonPadding>
      <p>{overview}</p>
      <Milestones completeCount={0} />
      <p>{timeLimit}</p>
      <p>{start}</p>
    </WizardStepWrapper>
  );
}

type FetchDetails = KV508EnrollmentArguments["fetchEnrollmentDetails"];
type Details = Awaited<ReturnType<FetchDetails>> & { wizardExpiresAt: number };

interface SpinnerFetchProps {
  fetchEnrollmentDetails: FetchDetails;
  showNextStep: (details: Details) => void;
  showError: () => void;
}

/** The time that the user has begins when the details are there. */
export function SpinnerFetchEnrollmentDetailsFromOrvela(props: SpinnerFetchProps) {
  const { preparing } = useTexts(texts);
  return (
    <SpinnerStep
      message={preparing}
      run={props.fetchEnrollmentDetails}
      onSuccess={(details) => props.showNextStep({ ...details, wizardExpiresAt: Date.now() + TIME_LIMIT })}
      onFailure={(failure) => {
        props.showError();
        ErrorReporter.captureException(failure);
      }}
    />
  );
}

export function ErrorOrvelaFailedToProvideEnrollmentDetails() {
  const { noDetails } = useTexts(texts);
  return (
    <WizardErrorStep>
      <p>{noDetails}</p>
    </WizardErrorStep>
  );
}

export function StepSuccessfullyStartedAdHocModeOn508() {
  const { isInJoinMode, connectNext } = useTexts(texts);
  return (
    <WizardStepWrapper addButtonPadding>
      <p>{isInJoinMode}</p>
      <Milestones completeCount={1} />
      <p>{connectNext}</p>
    </WizardStepWrapper>
  );
}

export function StepReturnTo508HomeScreen({ imageSrc }: { imageSrc: string }) {
  const { returnToHomeScreen, thenStartOver } = useTexts(texts);
  return (
    <WizardStepWrapper addButtonPadding>
      <p>{returnToHomeScreen}</p>
      <InstructionalVideo src={imageSrc} />
      <p>{thenStartOver}</p>
    </WizardStepWrapper>
  );
}
