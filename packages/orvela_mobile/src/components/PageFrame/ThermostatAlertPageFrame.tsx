import {
  ThermostatEditPageFrame,
  type ThermostatEditPageFrameProps,
} from "orvela_mobile/components/PageFrame/ThermostatEditPageFrame";
import { BooleanField } from "ov-components/Form/fields/BooleanField";
import { ThermostatAlertsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatAlertsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

export interface ThermostatAlertPageFrameProps
  extends Pick<ThermostatEditPageFrameProps, "thermostat" | "title" | "check" | "save"> {
  /** The value of the checkbox's attribute `data-prop-name`. */
  name: string;
  /** The label of the checkbox, such as "Humidity Alert Enabled". */
  label: string;
  isEnabled: boolean;
  onToggle: (isEnabled: boolean) => void;
  /** Whether the alert can't be applied to other thermostats. */
  isForThisOneOnly?: boolean;
  /** The settings of the alert, which are shown while it is enabled. */
  children?: ReactNode;
}

/** The frame of a page on which an alert of a thermostat is turned on and off. */
export function ThermostatAlertPageFrame({
  name,
  label,
  isEnabled,
  onToggle,
  isForThisOneOnly = false,
  children,
  ...page
}: ThermostatAlertPageFrameProps) {
  const words = useTexts(texts);
  return (
    <ThermostatEditPageFrame
      {...page}
      name="Alerts"
      question={isForThisOneOnly ? undefined : words.applyAlertsToAdditionalStats}
      savingMessage={words.savingAlerts}
      savedMessage={words.saveSuccessful}
    >
      <div style={styles.column}>
        <BooleanField name={name} label={label} appearance="checkbox" value={isEnabled} onChange={onToggle} />
        {isEnabled && children}
      </div>
    </ThermostatEditPageFrame>
  );
}

const styles = prefixStyles({
  column: { width: "17em", maxWidth: "80vw", margin: "0 auto" },
});
