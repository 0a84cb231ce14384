import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Enrollment as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/Enrollment";
import { SpinnerStep } from "./SpinnerStep";

const TIME_LIMIT = 10 * 60_000;

interface SpinnerFetchEnrollmentDetailsProps<Details> {
  fetchEnrollmentDetails: () => Promise<Details>;
  showNextStep: (details: Details & { detailsHaveBeenFetched: true; wizardExpiresAt: number }) => void;
  showError: () => void;
}

/** Loads the data of an enrolment. The enrolment's time limit starts when the data have been loaded. */
export function SpinnerFetchEnrollmentDetails<Details extends object>(
  props: SpinnerFetchEnrollmentDetailsProps<Details>,
) {
  const { fetchEnrollmentDetails, showNextStep, showError } = props;
  return (
    <SpinnerStep
      message={texts.preparing}
      run={fetchEnrollmentDetails}
      onSuccess={(details) =>
        showNextStep({
          ...details,
          detailsHaveBeenFetched: true,
          wizardExpiresAt: Date.now() + TIME_LIMIT,
        })
      }
      onFailure={(failure) => {
        showError();
        ErrorReporter.captureException(failure);
      }}
    />
  );
}
