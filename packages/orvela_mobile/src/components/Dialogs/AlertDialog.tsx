import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import type { ReactNode } from "react";
import { renderInDestroyableRoot } from "./renderInDestroyableRoot";

interface AlertDialogProps {
  message: ReactNode;
  buttonText?: string;
  /** The button, the backdrop or a back press. */
  onDismiss?: () => void;
  open: boolean;
  ignoreBackgroundClick?: boolean;
  ignoreRequestClose?: boolean;
}

export function AlertDialog({
  message,
  buttonText = "OK",
  onDismiss,
  open,
  ignoreBackgroundClick = false,
  ignoreRequestClose = false,
}: AlertDialogProps) {
  return (
    <Dialog
      open={open}
      onTapBackground={ignoreBackgroundClick ? undefined : onDismiss}
      onRequestClose={ignoreRequestClose ? undefined : onDismiss}
    >
      <DialogMessage message={message}>
        <DialogButton onTap={onDismiss}>{buttonText}</DialogButton>
      </DialogMessage>
    </Dialog>
  );
}

/** Tells from anywhere in the code. The dialog is closed before `onDismiss` runs. */
export function showAlertDialog(options: Omit<AlertDialogProps, "open">, key?: string) {
  renderInDestroyableRoot((destroy) => {
    const dismiss = () => {
      destroy();
      options.onDismiss?.();
    };
    return <AlertDialog {...options} open onDismiss={dismiss} />;
  }, key);
}
