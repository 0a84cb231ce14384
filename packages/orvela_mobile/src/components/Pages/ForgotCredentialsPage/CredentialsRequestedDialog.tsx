import { AlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { ForgotCredentialsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ForgotCredentialsPage";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScrollableDiv } from "ov-components/ScrollableDiv";

interface CredentialsRequestedDialogProps {
  open: boolean;
  /** What the user has requested by e-mail, such as "username". */
  requestedEmail?: string;
  /** What the user has entered to identify the account, such as "e-mail address". */
  providedCredential?: string;
  /** The sender of the e-mail. */
  support?: string;
  onDismiss: () => void;
}

/** Tells the user to wait for the e-mail, and what to do if it doesn't arrive. */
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
