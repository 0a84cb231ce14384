import { NetworkName } from "orvela_mobile/components/Wizard/NetworkName";
import { FilledText, Paragraphs } from "orvela_mobile/components/Wizard/TextStep";
import { WizardStepWrapper } from "orvela_mobile/components/Wizard/WizardStepWrapper";
import type { ChosenNetwork, WifiNetwork } from "orvela_mobile/flux_like/store/initial_state";
import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { Form } from "ov-components/Form";
import { IconLocked, IconWifi } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { ChooseNetwork as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/WifiSteps";
import type { Text } from "ov-components/Locales/Text";
import { useTexts } from "ov-components/Locales/useTexts";
import { useState } from "react";

interface StepChooseWifiNetworkProps {
  message: Text;
  /** The Wi-Fi networks that the device can see, in the order in which the device lists them. */
  networks: readonly WifiNetwork[] | null;
  showNextStep: (network: ChosenNetwork) => void;
  enterManually: () => void;
}

/** The step in which the device's Wi-Fi network is chosen, and its password is entered. */
export function StepChooseWifiNetwork(props: StepChooseWifiNetworkProps) {
  const { message, networks, showNextStep, enterManually } = props;
  const { otherNetwork, hiddenNetwork } = useTexts(texts);
  const [secureNetwork, setSecureNetwork] = useState<WifiNetwork>();

  const choose = ({ ssid, security }: WifiNetwork, password?: string) =>
    showNextStep({ ssid, ...(security && { security }), ...(password && { password }) });

  function open(network: WifiNetwork) {
    // Asks the user for the name of a hidden network, since the device doesn't know this name.
    if (!network.ssid) enterManually();
    else if (network.secure) setSecureNetwork(network);
    else choose(network);
  }

  return (
    <WizardStepWrapper>
      <Paragraphs texts={[message]} />
      <ItemList
        id="wi-fi"
        items={[
          ...(networks ?? []).map((network) => ({
            id: network.id,
            label: <NetworkName>{network.ssid || hiddenNetwork}</NetworkName>,
            labelWrapperStyle: { overflowWrap: "anywhere" as const },
            children: (
              <span style={{ whiteSpace: "nowrap" }}>
                {network.secure && <IconLocked />} <IconWifi />
              </span>
            ),
            onTap: () => open(network),
          })),
          { id: "$choose-other-network", label: otherNetwork, onTap: enterManually },
        ]}
      />
      {secureNetwork && (
        <PasswordDialog
          ssid={secureNetwork.ssid}
          onSubmit={(password) => {
            setSecureNetwork(undefined);
            choose(secureNetwork, password);
          }}
          onCancel={() => setSecureNetwork(undefined)}
        />
      )}
    </WizardStepWrapper>
  );
}

interface PasswordDialogProps {
  ssid: string;
  onSubmit: (password: string) => void;
  onCancel: () => void;
}

function PasswordDialog({ ssid, onSubmit, onCancel }: PasswordDialogProps) {
  const words = useTexts(texts);
  const [password, setPassword] = useState("");
  const submit = () => password && onSubmit(password);
  return (
    <Dialog open noFocusOnOpen onTapBackground={onCancel} onRequestClose={onCancel}>
      <DialogMessage
        message={
          <>
            <p style={{ margin: "0 0 0.5em" }}>
              <FilledText
                text={texts.passwordPromptTemplate}
                values={{ ssid: <NetworkName>{ssid}</NetworkName> }}
              />
            </p>
            <Form
              fields={[{ type: "password", name: "password", label: words.password, value: password }]}
              onChange={(_, value) => setPassword(String(value))}
              onEnterPressed={submit}
              autoFocusField="password"
            />
          </>
        }
      >
        <DialogButton disabled={!password} onTap={submit}>
          {words.connect}
        </DialogButton>
        <DialogButton theme="ghost" onTap={onCancel}>
          {words.cancel}
        </DialogButton>
      </DialogMessage>
    </Dialog>
  );
}
