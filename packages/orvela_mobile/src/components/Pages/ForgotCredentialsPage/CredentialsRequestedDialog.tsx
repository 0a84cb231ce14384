import { AlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { ForgotCredentialsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ForgotCredentialsPage";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScrollableDiv } from "ov-components/ScrollableDiv";

interface CredentialsRequestedDialogProps {
  open: boolean;
  /** What the e-mail will carry. */
  requestedEmail?: string;
  /** The name of what the user has entered. */
  providedCredential?: string;
  /** Who writes the e-mail. */
  support?: string;
  onDismiss: () => void;
}

/** Says what to do until the e-mail comes, and if it doesn't. */
export function CredentialsRequestedDialog(props: CredentialsRequestedDialogProps) {
  const { open, requestedEmail, providedCredential, support, onDismiss } = props;
  const { successPt1Template, successPt2Template, successPt3Template } = useTexts(
    texts.CredentialsRequestedDialog,
  );
  if (!requestedEmail || !providedCredential || !support) return null;

  const message = (
    <ScrollableDiv style={{ maxHeight: "calc(90vh - 5em)" }}>
      {template(successPt1Template, { requestedEmail })}
      <br />
      <br />
      {template(successPt2Template, { support })}
      <br />
      <br />
      {template(successPt3Template, { providedCredential })}
    </ScrollableDiv>
  );
  return <AlertDialog open={open} message={message} onDismiss={onDismiss} />;
}
