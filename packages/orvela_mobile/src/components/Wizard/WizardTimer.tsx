import { AppBarButtons } from "orvela_mobile/components/TopBar/AppBarButtons";
import { useColors } from "ov-components/ColorsProvider";
import { WizardTimer as texts } from "ov-components/Locales/sections/orvela_mobile/EnrollmentWizard/WizardTimer";
import { useTexts } from "ov-components/Locales/useTexts";
import { MinutesAndSecondsUntil } from "ov-components/MinutesAndSecondsUntil";
import { Theme } from "ov-components/Theme";
import { useReducer } from "react";

interface WizardTimerProps {
  /** When the time for the enrolment ends, in milliseconds since 1970. */
  wizardExpiresAt: number;
  onRestart: () => void;
}

/** Shows the remaining time of an enrolment. When the time is over, shows a button to start again instead. */
export function WizardTimer({ wizardExpiresAt, onRestart }: WizardTimerProps) {
  const { restart } = useTexts(texts);
  const { PRIMARY_TEXT } = useColors();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  if (wizardExpiresAt <= Date.now()) {
    return <AppBarButtons customActionTitle={restart} onCustomAction={onRestart} />;
  }
  return (
    <MinutesAndSecondsUntil
      when={wizardExpiresAt}
      onDone={redraw}
      style={{ color: PRIMARY_TEXT, padding: `0 ${Theme.Padding.CONTENT}px` }}
    />
  );
}
