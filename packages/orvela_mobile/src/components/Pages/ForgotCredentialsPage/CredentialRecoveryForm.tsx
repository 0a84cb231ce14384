import { Button } from "ov-components/Button";
import { Form } from "ov-components/Form";
import { UserAgent } from "ov-components/UserAgent";

interface CredentialRecoveryFormProps {
  callToAction: string;
  type: "text" | "email";
  label: string;
  value: string;
  error?: string;
  buttonText: string;
  onChange: (value: string) => void;
  onSubmit: () => void;
}

/** A form with a single field, for the username or the e-mail address. */
export function CredentialRecoveryForm(props: CredentialRecoveryFormProps) {
  const { callToAction, buttonText, onChange, onSubmit, ...field } = props;
  return (
    <div data-component-name="CredentialRecoveryForm" style={{ marginBottom: "2em" }}>
      <p style={{ margin: "0 0 1em" }}>{callToAction}</p>
      <Form
        fields={[{ ...field, name: "value" }]}
        onChange={(_, value) => onChange(value as string)}
        shouldScrollIntoView={UserAgent.isAndroid()}
      />
      <Button full theme="important" onTap={onSubmit} style={{ marginTop: "1em", padding: "0.75em" }}>
        {buttonText}
      </Button>
    </div>
  );
}
