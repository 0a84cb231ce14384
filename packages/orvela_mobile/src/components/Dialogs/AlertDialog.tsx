import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import type { ReactNode } from "react";
import { renderInDestroyableRoot } from "./renderInDestroyableRoot";

interface AlertDialogProps {
  message: ReactNode;
  buttonText?: string;
  /** Called for a tap on the button or backdrop, or a press of Back. */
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

/** Opens the dialog from any code, not only from components. It is closed before `onDismiss` is called. */
export function showAlertDialog(options: Omit<AlertDialogProps, "open">, key?: string) {
  renderInDestroyableRoot((destroy) => {
    const dismiss = () => {
      destroy();
      options.onDismiss?.();
    };
    return <AlertDialog {...options} open onDismiss={dismiss} />;
  }, key);
}
