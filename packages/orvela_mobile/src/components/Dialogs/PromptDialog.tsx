import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { InputField } from "ov-components/Form/fields/InputField";
import { PromptDialog as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/PromptDialog";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { useState } from "react";

const MAX_LENGTH = 32;

interface PromptDialogProps {
  title: string;
  initialValue: string;
  confirmButtonText: string;
  /** The message if the field is empty. */
  requiredWarning: string;
  onConfirm: (value: string) => void;
  onCancel: () => void;
}

/** A dialog with a text field. To close the dialog, the parent has to unmount this component. */
export function PromptDialog(props: PromptDialogProps) {
  const { title, initialValue, confirmButtonText, requiredWarning, onConfirm, onCancel } = props;
  const { defaultCancelText } = useTexts(texts);
  const [value, setValue] = useState(initialValue);

  return (
    <Dialog open onTapBackground={onCancel} onRequestClose={onCancel}>
      <DialogMessage
        message={
          <>
            <div style={{ fontWeight: Theme.Font.WEIGHT_BOLD }}>{title}</div>
            <InputField
              name="value"
              type="text"
              label={title}
              value={value}
              maxLength={MAX_LENGTH}
              onChange={({ target }) => setValue(target.value)}
            />
          </>
        }
      >
        <DialogButton theme="ghost" onTap={onCancel}>
          {defaultCancelText}
        </DialogButton>
        <DialogButton onTap={() => (value ? onConfirm(value) : Dispatch("SHOW_TOAST", requiredWarning))}>
          {confirmButtonText}
        </DialogButton>
      </DialogMessage>
    </Dialog>
  );
}
