import { AlertLimitsPageFrame } from "orvela_mobile/components/PageFrame/AlertLimitsPageFrame";
import type { Device } from "orvela_mobile/models/device";
import { ThermostatAlertsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatAlertsPage";
import { ThermostatHumidityAlertControls } from "ov-components/Locales/sections/ov_components/ThermostatAlertControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { type CommercialThermostat, VantorRecordLoader } from "./VantorRecordLoader";

const PERCENT = { alertHighMin: 0, alertHighMax: 100, alertLowMin: 0, alertLowMax: 100 };

/** The page for alerts about humidity that is too high or too low. */
export function ThermostatHumidityAlertsPage({ model }: { model: Device }) {
  return (
    <VantorRecordLoader model={model} record="humidity_alert">
      {(thermostat) => <HumidityAlert thermostat={thermostat} />}
    </VantorRecordLoader>
  );
}

function HumidityAlert({ thermostat }: { thermostat: CommercialThermostat }) {
  const { humidityAlertTitle, humidityEnabled } = useTexts(texts);
  const saved = thermostat.get("humidity_alert");
  return (
    <AlertLimitsPageFrame
      thermostat={thermostat}
      title={humidityAlertTitle}
      name="humidityAlerts"
      label={humidityEnabled}
      language={useTexts(ThermostatHumidityAlertControls)}
      ranges={PERCENT}
      unit="%"
      step={5}
      alert={{
        alertHigh: saved?.high_limit ?? 60,
        alertLow: saved?.low_limit ?? 30,
        alertEnabled: Boolean(saved?.humidity_enabled),
      }}
      save={({ alertEnabled, ...limits }, identifiers) => {
        const alert = { ...limits, humidityAlertEnabled: alertEnabled };
        return identifiers
          ? thermostat.setGroupHumidityAlert(identifiers, alert)
          : thermostat.setHumidityAlert(alert);
      }}
    />
  );
}
