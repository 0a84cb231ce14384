import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { ConfirmationDialog as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/ConfirmationDialog";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ReactNode } from "react";
import { renderInDestroyableRoot } from "./renderInDestroyableRoot";

interface ConfirmationDialogProps {
  message: ReactNode;
  /** By default "OK" in the user's language. */
  confirmButtonText?: string;
  /** By default "Cancel" in the user's language. */
  cancelButtonText?: string;
  onConfirm: () => void;
  onCancel: () => void;
  /** Called for a tap on the backdrop. */
  onClickBackground?: () => void;
  /** Called for a press of Back. */
  onRequestClose?: () => void;
  open: boolean;
  cancelOnBackgroundClick?: boolean;
  cancelOnRequestClose?: boolean;
  /** Emphasises the cancel button instead of the confirm button. */
  cancelByDefault?: boolean;
}

export function ConfirmationDialog({
  message,
  confirmButtonText,
  cancelButtonText,
  onConfirm,
  onCancel,
  onClickBackground,
  onRequestClose,
  open,
  cancelOnBackgroundClick = true,
  cancelOnRequestClose = true,
  cancelByDefault = false,
}: ConfirmationDialogProps) {
  const { defaultConfirmText, defaultCancelText } = useTexts(texts);
  const confirm = { text: confirmButtonText || defaultConfirmText, onTap: onConfirm };
  const cancel = { text: cancelButtonText || defaultCancelText, onTap: onCancel };
  const [plain, emphasised] = cancelByDefault ? [confirm, cancel] : [cancel, confirm];

  const thenCancel = (handler?: () => void) => () => {
    handler?.();
    onCancel();
  };

  return (
    <Dialog
      open={open}
      onTapBackground={cancelOnBackgroundClick ? thenCancel(onClickBackground) : onClickBackground}
      onRequestClose={cancelOnRequestClose ? thenCancel(onRequestClose) : onRequestClose}
    >
      <DialogMessage message={message} keepLineBreaks>
        <DialogButton theme="ghost" onTap={plain.onTap}>
          {plain.text}
        </DialogButton>
        <DialogButton onTap={emphasised.onTap}>{emphasised.text}</DialogButton>
      </DialogMessage>
    </Dialog>
  );
}

type ConfirmationOptions = Omit<ConfirmationDialogProps, "open" | "onConfirm" | "onCancel"> &
  Partial<Pick<ConfirmationDialogProps, "onConfirm" | "onCancel">>;

/**
 * Opens the dialog from any code, not only from components. It is closed before a callback is called, so the callback
 * can open the next dialog.
 */
export function showConfirmationDialog(options: ConfirmationOptions, key?: string) {
  renderInDestroyableRoot((destroy) => {
    const closeThen = (callback?: () => void) => () => {
      destroy();
      callback?.();
    };
    return (
      <ConfirmationDialog
        {...options}
        open
        onConfirm={closeThen(options.onConfirm)}
        onCancel={closeThen(options.onCancel)}
      />
    );
  }, key);
}
