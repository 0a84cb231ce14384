import { IconPasswordNotVisible, IconPasswordVisible } from "ov-components/Icons";
import { FormFieldIcons as texts } from "ov-components/Locales/sections/ov_components/FormFieldIcons";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { MouseEvent } from "react";

interface RevealPasswordIconProps {
  /** The input's current type: a "password" is hidden. */
  type: string;
  onClick: () => void;
}

export function RevealPasswordIcon({ type, onClick }: RevealPasswordIconProps) {
  const { showPassword, hidePassword } = useTexts(texts);
  const isHidden = type === "password";
  const Icon = isHidden ? IconPasswordNotVisible : IconPasswordVisible;

  return (
    <NoStyleButton
      aria-label={isHidden ? showPassword : hidePassword}
      aria-pressed={isHidden}
      onMouseDown={keepFocus}
      onClick={onClick}
      style={styles.button}
    >
      <Icon height="1.1em" width="1.1em" />
    </NoStyleButton>
  );
}

/** The soft keyboard closes when the input loses the focus, if only for a moment. */
function keepFocus(event: MouseEvent) {
  event.preventDefault();
}

const styles = prefixStyles({
  // Takes taps as far as the space around the icon goes.
  button: { display: "inline-flex", padding: "12px 11px", margin: "-12px -11px" },
});
