import { upperFirst } from "es-toolkit";
import { ErrorReporter } from "orvela_mobile/error_reporter";

/** Toasts are sentences: gives a text its capital letter and full stop, and reports whoever forgot them. */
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
