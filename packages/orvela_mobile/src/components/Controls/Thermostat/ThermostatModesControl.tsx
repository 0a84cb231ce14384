import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import { runBusy } from "orvela_mobile/components/Controls/runBusy";
import { applyToThermostats } from "orvela_mobile/components/Dialogs/Vantor/applyToThermostats";
import { usePollingHold } from "orvela_mobile/flux_like/usePollingHold";
import type { Device } from "orvela_mobile/models/device";
import { ThermostatFanMode, ThermostatMode } from "orvela_mobile/models/mixins/device_features";
import type { readModeChoice } from "orvela_mobile/models/mixins/device_features/mode_choice";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { ButtonWithSelect } from "ov-components/ButtonWithSelect";
import { useColors } from "ov-components/ColorsProvider";
import { IconThermostatMode } from "ov-components/Icons";
import { addColon } from "ov-components/Locales/addColon";
import { ThermostatModesControl as texts } from "ov-components/Locales/sections/orvela_mobile/controls/ThermostatModesControl";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import type { Option } from "ov-components/Select/SelectDialog";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ReactNode, useState } from "react";

interface ThermostatModesControlProps extends BusyCallbacks {
  model: Device;
  /** Shows the two buttons one below the other instead of side by side. */
  isStacked?: boolean;
}

/** Buttons for the mode and the fan mode of a thermostat. */
export function ThermostatModesControl({ model, isStacked, ...callbacks }: ThermostatModesControlProps) {
  const { mode, fanMode } = useTexts(texts);
  return (
    <div data-component-name="ThermostatModesControl" style={isStacked ? styles.column : styles.row}>
      {model.hasFeature(ThermostatMode) && (
        <ModeSelect
          {...callbacks}
          thermostat={model}
          section="thermostat-mode"
          subject={mode}
          choice={model.get("thermostatMode")}
          icon={<IconThermostatMode />}
          send={model.setThermostatMode}
        />
      )}
      {model.hasFeature(ThermostatFanMode) && (
        <ModeSelect
          {...callbacks}
          thermostat={model}
          section="thermostat-fan-mode"
          subject={fanMode}
          choice={model.get("thermostatFanMode")}
          icon={parseIconsFromServer(model.get("thermostatFanMode").statusIcon)[0]?.element}
          send={model.setThermostatFanMode}
        />
      )}
    </div>
  );
}

interface ModeSelectProps extends BusyCallbacks {
  thermostat: Device;
  section: string;
  /** The name of the setting, such as "fan mode" in "Apply fan mode to additional thermostats?" */
  subject: string;
  choice: ReturnType<typeof readModeChoice>;
  icon: ReactNode;
  send: (value: string, identifiers?: string[]) => Promise<unknown>;
}

function ModeSelect(props: ModeSelectProps) {
  const { thermostat, section, subject, choice, icon, send, ...callbacks } = props;
  const { modeChangeTemplate, applyToAdditionalStatsTemplate } = useTexts(texts);
  const { LABEL } = useColors();
  const [isOpen, setIsOpen] = useState(false);
  /** The label of the chosen option until the thermostat has applied it. */
  const [pendingLabel, setPendingLabel] = useState<string>();
  const polling = usePollingHold();

  const finish = () => {
    polling.release();
    setPendingLabel(undefined);
  };

  function select(option: Option) {
    const optionLabel = String(option.label);
    const busyText = template(modeChangeTemplate, { modeLabel: choice.label ?? "", optionLabel });
    polling.take();
    setPendingLabel(optionLabel);
    setIsOpen(false);
    applyToThermostats({
      thermostat,
      question: template(applyToAdditionalStatsTemplate, { label: subject }),
      async save(identifiers) {
        await runBusy(callbacks, busyText, () => send(String(option.value), identifiers));
        finish();
      },
      onCancel: finish,
    });
  }

  const shownLabel = pendingLabel ?? choice.displayValue ?? "";
  return (
    <div style={styles.mode}>
      {/* The buttons for mode and fan mode may both show "Auto", so each has its name above it. */}
      <div aria-hidden style={{ ...styles.name, color: LABEL }}>
        {choice.label}
      </div>
      <ButtonWithSelect
        aria-label={choice.label ? `${addColon(choice.label)} ${shownLabel}` : shownLabel}
        data-component-section={section}
        data-current-value={nameMode(choice.displayValue)}
        icon={icon}
        label={shownLabel}
        buttonStyle={styles.button}
        isOpen={isOpen}
        toggleOpen={() => setIsOpen(!isOpen && pendingLabel === undefined)}
        selectOption={select}
        selectProps={{ options: choice.options ?? [], value: choice.value }}
      />
    </div>
  );
}

/** Returns the same name for a mode that some thermostats call "Cool" and others "Cooling". */
const nameMode = (displayValue = "") =>
  displayValue
    .toLowerCase()
    .replace(/^cooling$/, "cool")
    .replace(/^heating$/, "heat");

const styles = prefixStyles({
  row: { display: "flex", justifyContent: "space-around", gap: "0.5em" },
  column: { display: "flex", flexDirection: "column", gap: "0.5em" },
  mode: { display: "flex", flexDirection: "column", width: "8.3em", minWidth: 0, maxWidth: "100%" },
  name: { ...Theme.Styles.textEllipsis, marginBottom: "0.25em", fontSize: 16 },
  // Stretches to the height of the other button, which may have an icon.
  button: { flex: "1 1 auto" },
});
