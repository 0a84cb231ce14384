import { useColors } from "ov-components/ColorsProvider";
import { FormError as texts } from "ov-components/Locales/sections/ov_components/FormError";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScreenReaderOnlyLiveRegion } from "ov-components/ScreenReaderOnlyLiveRegion";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/** How long the text takes to open, in milliseconds. Who scrolls to a field in error waits for it. */
export const FORM_ERROR_ANIMATION_DELAY = 100;

const NO_BREAK_SPACE = "\u00a0";

interface FormErrorProps {
  error?: string;
  /** For the field's "aria-describedby". */
  textId?: string;
  /** The field. */
  children: ReactNode;
}

/** Frames a field and shows its error above it. */
export function FormError({ error, textId, children }: FormErrorProps) {
  const { RED } = useColors();
  const { errorTemplate } = useTexts(texts);

  return (
    <>
      {error && (
        <ScreenReaderOnlyLiveRegion>{template(errorTemplate, { message: error })}</ScreenReaderOnlyLiveRegion>
      )}
      {/* A sudden change of height would move the caret of a focused field on iOS. */}
      <div
        data-component-section="error"
        style={{ ...styles.error, gridTemplateRows: error ? "1fr" : "0fr" }}
      >
        <div style={styles.frame}>
          <p id={textId} style={{ ...styles.text, color: RED }}>
            {error || NO_BREAK_SPACE}
          </p>
        </div>
      </div>
      <div style={{ border: error ? `1px solid ${RED}` : "none" }}>{children}</div>
    </>
  );
}

const styles = prefixStyles({
  error: { display: "grid", transition: `grid-template-rows ${FORM_ERROR_ANIMATION_DELAY}ms` },
  frame: { overflow: "hidden", minHeight: 0 },
  text: { margin: 0, padding: "0.625em", fontSize: "0.8em", overflowWrap: "anywhere" },
});
