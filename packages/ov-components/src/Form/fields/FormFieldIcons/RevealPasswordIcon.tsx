import { IconPasswordNotVisible, IconPasswordVisible } from "ov-components/Icons";
import { FormFieldIcons as texts } from "ov-components/Locales/sections/ov_components/FormFieldIcons";
import { useTexts } from "ov-components/Locales/useTexts";
import type { MouseEvent } from "react";
import { FieldIconButton } from "./FieldIconButton";

interface RevealPasswordIconProps {
  /** The current type of the input. With "password" its text is hidden. */
  type: string;
  onTap: () => void;
}

export function RevealPasswordIcon({ type, onTap }: RevealPasswordIconProps) {
  const { showPassword, hidePassword } = useTexts(texts);
  const isHidden = type === "password";
  const Icon = isHidden ? IconPasswordNotVisible : IconPasswordVisible;

  return (
    <FieldIconButton
      aria-label={isHidden ? showPassword : hidePassword}
      onMouseDown={keepFocus}
      onTap={onTap}
    >
      <Icon height="1.1em" width="1.1em" />
    </FieldIconButton>
  );
}

/** Keeps the focus in the input. The on-screen keyboard would close if the input lost the focus even for a moment. */
function keepFocus(event: MouseEvent) {
  event.preventDefault();
}
