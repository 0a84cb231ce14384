import { useSignedOutTexts } from "ov-components/ContextWrappers/LanguageContext";
import type { ComponentProps } from "react";
import { AlertDialog } from "./AlertDialog";

type AlertDialogProps = ComponentProps<typeof AlertDialog>;

interface InternetRequiredDialogProps extends Omit<AlertDialogProps, "message"> {
  onDismiss: () => void;
}

/** Stands in for a request that a signed-out page can't send. */
export function InternetRequiredDialog(props: InternetRequiredDialogProps) {
  const { internetRequiredMessage } = useSignedOutTexts().orvela_mobile.dialogs.InternetRequiredDialog;
  return <AlertDialog {...props} message={internetRequiredMessage} />;
}
