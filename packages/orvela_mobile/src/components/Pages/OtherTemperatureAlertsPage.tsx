import { AlertLimitsPageFrame } from "orvela_mobile/components/PageFrame/AlertLimitsPageFrame";
import type { Device } from "orvela_mobile/models/device";
import { Vantor } from "orvela_mobile/models/mixins/device_features";
import type { GenericInputSensor } from "orvela_mobile/models/mixins/device_features/vantor";
import { ThermostatAlertsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatAlertsPage";
import { ThermostatHighLowAlertControls } from "ov-components/Locales/sections/ov_components/ThermostatAlertControls";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";

const CELSIUS = { alertHighMin: -44, alertHighMax: 55, alertLowMin: -44, alertLowMax: 55 };
const FAHRENHEIT = { alertHighMin: -47, alertHighMax: 130, alertLowMin: -47, alertLowMax: 130 };

interface OtherTemperatureAlertsPageProps {
  model: Device;
  /** A temperature sensor that is wired to the thermostat. */
  giValue: GenericInputSensor;
}

/** The page for the alert of an additional temperature sensor, such as that of a freezer. */
export function OtherTemperatureAlertsPage({ model, giValue }: OtherTemperatureAlertsPageProps) {
  const { sensorAlertTemplate, sensorAlertEnabledTemplate } = useTexts(texts);
  const language = useTexts(ThermostatHighLowAlertControls);
  if (!model.hasFeature(Vantor)) return null;

  const ranges = model.get("temperature_scale") === "c" ? CELSIUS : FAHRENHEIT;
  const words = { label: giValue.label ?? "" };
  return (
    <AlertLimitsPageFrame
      thermostat={model}
      title={template(sensorAlertTemplate, words)}
      name="otherTemperatureAlerts"
      label={template(sensorAlertEnabledTemplate, words)}
      isForThisOneOnly
      language={language}
      ranges={ranges}
      alert={{
        alertHigh: giValue.sensor_high_limit ?? ranges.alertHighMax,
        alertLow: giValue.sensor_low_limit ?? ranges.alertLowMin,
        alertEnabled: Boolean(giValue.notified_for_alert),
      }}
      save={(alert) => model.setSensorAlert(alert, "none", giValue.sensor_id)}
    />
  );
}
