import { upperFirst } from "es-toolkit";
import { ErrorReporter } from "orvela_mobile/error_reporter";

/** Adds a missing capital letter or full stop to the text of a toast, and passes such texts to the error reporter. */
export function toSentence(text: string): string {
  const startsWrong = /^[a-z]/.test(text);
  const endsWrong = !/[.!?"']$/.test(text);
  if (!startsWrong && !endsWrong) return text;

  const displayedText = (startsWrong ? upperFirst(text) : text) + (endsWrong ? "." : "");
  ErrorReporter.captureMessage("A toast was shown to the user with bad punctuation.", {
    level: "warning",
    extra: { providedText: text, displayedText },
  });
  return displayedText;
}
