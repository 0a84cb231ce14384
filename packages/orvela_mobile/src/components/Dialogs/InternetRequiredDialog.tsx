import { InternetRequiredDialog as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/InternetRequiredDialog";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ComponentProps } from "react";
import { AlertDialog } from "./AlertDialog";

type AlertDialogProps = ComponentProps<typeof AlertDialog>;

interface InternetRequiredDialogProps extends Omit<AlertDialogProps, "message"> {
  onDismiss: () => void;
}

/** Shown when a signed-out page can't send a request because the phone is offline. */
export function InternetRequiredDialog(props: InternetRequiredDialogProps) {
  const { internetRequiredMessage } = useTexts(texts);
  return <AlertDialog {...props} message={internetRequiredMessage} />;
}
