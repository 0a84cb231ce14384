import { ThermostatEditPageFrame } from "orvela_mobile/components/PageFrame/ThermostatEditPageFrame";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { Device } from "orvela_mobile/models/device";
import type { PinAccess } from "orvela_mobile/models/mixins/device_features/vantor";
import { FancyPin } from "ov-components/FancyPin";
import { BooleanField } from "ov-components/Form/fields/BooleanField";
import { FormError } from "ov-components/FormError";
import { PinAccessPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/PinAccessPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { UserAgent } from "ov-components/UserAgent";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";
import { type CommercialThermostat, VantorRecordLoader } from "./VantorRecordLoader";

/** The page for the passcodes of a thermostat's menus. They are shown in plain text, since users look them up here. */
export function PinAccessPage({ model }: { model: Device }) {
  return (
    <VantorRecordLoader model={model} record="pin_access">
      {(thermostat) => <PinAccessEditor thermostat={thermostat} />}
    </VantorRecordLoader>
  );
}

/**
 * Returns the thermostat's passcodes, with defaults for missing values. "Apply" also sends these defaults to the
 * server.
 */
const readPins = (told: PinAccess = {}): Required<PinAccess> => ({
  pin_enabled: told.pin_enabled ?? false,
  pin_passcode: told.pin_passcode ?? "",
  technican_pin_enabled: told.technican_pin_enabled ?? false,
  technican_passcode: told.technican_passcode ?? "",
});

function PinAccessEditor({ thermostat }: { thermostat: CommercialThermostat }) {
  const words = useTexts(texts);
  const [pins, setPins] = usePageState("pins", () => readPins(thermostat.get("pin_access")));
  const [errors, setErrors] = useState<{ main?: string; technician?: string }>({});
  const change = (changes: PinAccess) => setPins((latest) => ({ ...latest, ...changes }));

  function checkPins() {
    const check = (isEnabled?: boolean, code?: string) =>
      isEnabled && !/^[0-9]{4}$/.test(code ?? "") ? words.pinLengthError : undefined;
    const main = check(pins.pin_enabled, pins.pin_passcode);
    const technician = check(pins.technican_pin_enabled, pins.technican_passcode);
    setErrors({ main, technician });
    return !main && !technician;
  }

  return (
    <ThermostatEditPageFrame
      name="PinAccess"
      title={words.title}
      // Lets the whole document scroll on iOS, since it scrolls there anyway while the on-screen keyboard is open.
      arbitraryHeight={UserAgent.isIOS()}
      thermostat={thermostat}
      question={words.applyPinsToAdditionalThermostats}
      savingMessage={words.savingPinsMessage}
      savedMessage={words.pinSaveSuccessToast}
      tellsOwnFailuresOnly
      check={checkPins}
      save={(identifiers) =>
        identifiers ? thermostat.setGroupPinAccess(identifiers, pins) : thermostat.setPinAccess(pins)
      }
    >
      <div style={Theme.Styles.column}>
        <p style={styles.text}>
          {words.descriptionPt1}
          {"\u00a0"}
          {words.descriptionPt2}
        </p>
        <PasscodeField
          checkboxName="mainPasscode"
          checkboxLabel={words.mainPinCheckboxLabel}
          isEnabled={pins.pin_enabled}
          onToggle={(pin_enabled) => change({ pin_enabled })}
          name="mainPin"
          label={words.mainPinCheckboxHeader}
          code={pins.pin_passcode}
          onChange={(pin_passcode) => change({ pin_passcode })}
          error={errors.main}
        />
        <PasscodeField
          checkboxName="technicianPasscode"
          checkboxLabel={words.techPinCheckboxLabel}
          isEnabled={pins.technican_pin_enabled}
          onToggle={(technican_pin_enabled) => change({ technican_pin_enabled })}
          name="technicianPin"
          label={words.techPinCheckboxHeader}
          code={pins.technican_passcode}
          onChange={(technican_passcode) => change({ technican_passcode })}
          error={errors.technician}
        />
      </div>
    </ThermostatEditPageFrame>
  );
}

interface PasscodeFieldProps {
  checkboxName: string;
  checkboxLabel: string;
  isEnabled?: boolean;
  onToggle: (isEnabled: boolean) => void;
  name: string;
  label: string;
  code?: string;
  onChange: (code: string) => void;
  error?: string;
}

/** The field of a passcode, which can be disabled without deleting the code. */
function PasscodeField(props: PasscodeFieldProps) {
  const { isEnabled = false, name, label, code } = props;
  return (
    <>
      <BooleanField
        name={props.checkboxName}
        label={props.checkboxLabel}
        appearance="checkbox"
        value={isEnabled}
        onChange={props.onToggle}
      />
      {isEnabled && (
        <div style={styles.text}>
          {label}
          <FormError error={props.error}>
            <FancyPin
              totalInputs={4}
              name={name}
              label={label}
              values={[...(code ?? "")]}
              onChange={props.onChange}
            />
          </FormError>
        </div>
      )}
    </>
  );
}

const styles = prefixStyles({
  text: { margin: 0, padding: Theme.Padding.CONTENT },
});
