import { Paragraphs } from "orvela_mobile/components/Wizard/TextStep";
import { WizardStepWrapper } from "orvela_mobile/components/Wizard/WizardStepWrapper";
import type { ChosenNetwork } from "orvela_mobile/flux_like/store/initial_state";
import { Button } from "ov-components/Button";
import { Form } from "ov-components/Form";
import { WriteInNetwork as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/WifiSteps";
import type { Text } from "ov-components/Locales/Text";
import { useTexts } from "ov-components/Locales/useTexts";
import { UserAgent } from "ov-components/UserAgent";
import { useState } from "react";

const isAndroid = UserAgent.isAndroid();
const OPEN = "OPEN";

interface StepWriteInNetworkProps {
  message: Text;
  showNextStep: (network: Required<ChosenNetwork>) => void;
}

/** The step in which the user enters the name and password of a Wi-Fi network. Both may begin or end with blanks. */
export function StepWriteInNetwork({ message, showNextStep }: StepWriteInNetworkProps) {
  const words = useTexts(texts);
  const [network, setNetwork] = useState({ ssid: "", security: "WPA", password: "" });
  const [missing, setMissing] = useState<{ ssid?: boolean; password?: boolean }>({});
  const { ssid, security, password } = network;
  const isSecure = security !== OPEN;
  const missingNow = { ssid: !ssid, password: isSecure && !password };
  const isComplete = !missingNow.ssid && !missingNow.password;

  function change(name: string, value: unknown) {
    setNetwork({ ...network, [name]: value, ...(value === OPEN && name === "security" && { password: "" }) });
    setMissing({ ...missing, [name]: false });
  }

  function submit() {
    setMissing(missingNow);
    if (isComplete) showNextStep(network);
  }

  const securityField = {
    type: "select",
    name: "security",
    label: words.security,
    value: security,
    options: [
      { value: OPEN, label: words.none },
      { value: "WEP", label: "WEP" },
      { value: "WPA", label: "WPA/WPA2" },
    ],
  };
  const passwordField = {
    type: "password",
    name: "password",
    label: words.password,
    value: password,
    error: missing.password ? words.passwordRequired : undefined,
  };
  return (
    <WizardStepWrapper>
      <Paragraphs texts={[message]} />
      <Form
        fields={[
          {
            type: "text",
            name: "ssid",
            label: words.ssid,
            value: ssid,
            error: missing.ssid ? words.ssidRequired : undefined,
          },
          securityField,
          ...(isSecure ? [passwordField] : []),
        ]}
        onChange={change}
        onEnterPressed={submit}
        shouldScrollIntoView={isAndroid}
      />
      <Button full theme="important" disabled={!isComplete} onTap={submit} style={{ marginTop: "1em" }}>
        {words.connect}
      </Button>
    </WizardStepWrapper>
  );
}
