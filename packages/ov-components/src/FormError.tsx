import { useColors } from "ov-components/ColorsProvider";
import { FormError as texts } from "ov-components/Locales/sections/ov_components/FormError";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScreenReaderOnlyLiveRegion } from "ov-components/ScreenReaderOnlyLiveRegion";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/**
 * The duration of the animation that shows the error, in milliseconds. Code that scrolls to the field has to wait for
 * it.
 */
export const FORM_ERROR_ANIMATION_DELAY = 100;

const NO_BREAK_SPACE = "\u00a0";

interface FormErrorProps {
  error?: string;
  /** The id of the element with the error text. The field refers to this id in `aria-describedby`. */
  textId?: string;
  /** The field that the error belongs to. */
  children: ReactNode;
}

/** Shows an error above a field and a frame around the field. */
export function FormError({ error, textId, children }: FormErrorProps) {
  const { RED } = useColors();
  const { errorTemplate } = useTexts(texts);

  return (
    <>
      {error && (
        <ScreenReaderOnlyLiveRegion>{template(errorTemplate, { message: error })}</ScreenReaderOnlyLiveRegion>
      )}
      {/* The height changes gradually. A sudden change would move the caret of a focused field on iOS. */}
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
