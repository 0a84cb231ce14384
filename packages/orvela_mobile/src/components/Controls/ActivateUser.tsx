import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import type { Phone } from "orvela_mobile/models/phone";
import { ActivateUser as texts } from "ov-components/Locales/sections/orvela_mobile/controls/ActivateUser";
import { useTexts } from "ov-components/Locales/useTexts";
import type { BusyCallbacks } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { operate } from "./operate";

interface ActivateUserProps extends BusyCallbacks {
  model: Phone;
  label: string;
}

/**
 * A button that requests an activation code for a user. The user's earlier code, and the phone that was signed in
 * with it, lose their access.
 */
export function ActivateUser({ label, ...control }: ActivateUserProps) {
  const { activating, newActivationConfirmation } = useTexts(texts);
  const { model } = control;

  const requestCode = () => void operate(control, activating, () => model.activationCode());
  const askForCode = () =>
    showConfirmationDialog({
      message: newActivationConfirmation,
      cancelOnBackgroundClick: false,
      cancelOnRequestClose: false,
      onConfirm: requestCode,
    });

  return (
    <div style={{ display: "flex", margin: "0.5em" }}>
      <DeviceControlButton
        buttonLabel={label}
        onTap={model.get("is_activated") === true ? askForCode : requestCode}
      />
    </div>
  );
}
