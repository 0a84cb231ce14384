import { Enrollment as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/Enrollment";
import { Paragraphs } from "./TextStep";
import { WizardErrorStep } from "./WizardErrorStep";

interface EnrollmentErrorStepProps {
  /** The server's error message. */
  errorMessage: string | null;
  isErrorRecoverable: boolean;
}

export function EnrollmentErrorStep({ errorMessage, isErrorRecoverable }: EnrollmentErrorStepProps) {
  return (
    <WizardErrorStep texts={[texts.errorOccurred]}>
      <blockquote
        style={{
          margin: "1em 0 1em 0.5em",
          paddingLeft: "0.75em",
          borderLeft: "3px solid",
          whiteSpace: "pre-line",
        }}
      >
        {errorMessage}
      </blockquote>
      {isErrorRecoverable && <Paragraphs texts={[texts.restart]} />}
    </WizardErrorStep>
  );
}
