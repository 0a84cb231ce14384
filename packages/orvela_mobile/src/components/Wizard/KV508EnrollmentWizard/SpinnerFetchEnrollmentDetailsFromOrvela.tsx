import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { KV508EnrollmentArguments } from "orvela_mobile/history/wizardArguments";
import { KV508EnrollmentWizard as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508EnrollmentWizard";

const TIME_LIMIT = 10 * 60_000;

type FetchDetails = KV508EnrollmentArguments["fetchEnrollmentDetails"];
type Details = Awaited<ReturnType<FetchDetails>> & { wizardExpiresAt: number };

interface SpinnerFetchProps {
  fetchEnrollmentDetails: FetchDetails;
  showNextStep: (details: Details) => void;
  showError: () => void;
}

/** The time that the user has begins when the details are there. */
export function SpinnerFetchEnrollmentDetailsFromOrvela(props: SpinnerFetchProps) {
  return (
    <SpinnerStep
      message={texts.preparing}
      run={props.fetchEnrollmentDetails}
      onSuccess={(details) => props.showNextStep({ ...details, wizardExpiresAt: Date.now() + TIME_LIMIT })}
      onFailure={(failure) => {
        props.showError();
        ErrorReporter.captureException(failure);
      }}
    />
  );
}
