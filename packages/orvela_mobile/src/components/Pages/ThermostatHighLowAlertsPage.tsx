import { AlertLimitsPageFrame } from "orvela_mobile/components/PageFrame/AlertLimitsPageFrame";
import type { Device } from "orvela_mobile/models/device";
import { ThermostatAlertsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatAlertsPage";
import { ThermostatHighLowAlertControls } from "ov-components/Locales/sections/ov_components/ThermostatAlertControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { type CommercialThermostat, VantorRecordLoader } from "./VantorRecordLoader";

const CELSIUS = { alertHighMin: 21, alertHighMax: 43, alertLowMin: 1.5, alertLowMax: 21 };
const FAHRENHEIT = { alertHighMin: 70, alertHighMax: 110, alertLowMin: 35, alertLowMax: 70 };

/** The page for alerts about temperatures that are too high or too low. */
export function ThermostatHighLowAlertsPage({ model }: { model: Device }) {
  return (
    <VantorRecordLoader model={model} record="high_low_temp_alert">
      {(thermostat) => <TemperatureAlert thermostat={thermostat} />}
    </VantorRecordLoader>
  );
}

function TemperatureAlert({ thermostat }: { thermostat: CommercialThermostat }) {
  const { highLowAlertTitle, highLowEnabled } = useTexts(texts);
  const ranges = thermostat.get("temperature_scale") === "c" ? CELSIUS : FAHRENHEIT;
  const saved = thermostat.get("high_low_temp_alert");
  return (
    <AlertLimitsPageFrame
      thermostat={thermostat}
      title={highLowAlertTitle}
      name="highLowAlerts"
      label={highLowEnabled}
      language={useTexts(ThermostatHighLowAlertControls)}
      ranges={ranges}
      alert={{
        alertHigh: saved?.high_limit ?? ranges.alertHighMax,
        alertLow: saved?.low_limit ?? ranges.alertLowMin,
        alertEnabled: Boolean(saved?.high_low_enabled),
      }}
      save={({ alertEnabled, ...limits }, identifiers) => {
        const alert = { ...limits, highLowAlertEnabled: alertEnabled };
        return identifiers
          ? thermostat.setGroupHighLowTempAlert(identifiers, alert)
          : thermostat.setHighLowTempAlert(alert);
      }}
    />
  );
}
