import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { IconInfo } from "ov-components/Icons";
import { FormFieldIcons as texts } from "ov-components/Locales/sections/ov_components/FormFieldIcons";
import { useTexts } from "ov-components/Locales/useTexts";
import { useState } from "react";
import { FieldIconButton } from "./FieldIconButton";

/** A button that opens an explanation of the field. */
export function InfoIcon({ dialogText }: { dialogText?: string }) {
  const { fieldInfo, ok } = useTexts(texts);
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen((wasOpen) => !wasOpen);

  return (
    <>
      <FieldIconButton aria-label={fieldInfo} onTap={toggle}>
        <IconInfo />
      </FieldIconButton>
      <Dialog open={isOpen} onTapBackground={toggle} onRequestClose={toggle}>
        <DialogMessage message={dialogText}>
          <DialogButton onTap={toggle}>{ok}</DialogButton>
        </DialogMessage>
      </Dialog>
    </>
  );
}
