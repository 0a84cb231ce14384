import { ThermostatAlertPageFrame } from "orvela_mobile/components/PageFrame/ThermostatAlertPageFrame";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { Device } from "orvela_mobile/models/device";
import { Vantor } from "orvela_mobile/models/mixins/device_features";
import type { GenericInputSensor } from "orvela_mobile/models/mixins/device_features/vantor";
import { addColon } from "ov-components/Locales/addColon";
import { ThermostatAlertsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatAlertsPage";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { ThemedRadio } from "ov-components/ThemedComponents";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface BinaryInputAlertPageProps {
  model: Device;
  /** An electric contact that is wired to the thermostat. */
  giValue: GenericInputSensor;
}

/** The page for the alert of an electric contact, such as a door sensor. */
export function BinaryInputAlertPage({ model, giValue }: BinaryInputAlertPageProps) {
  const words = useTexts(texts);
  const [alertEnabled, setAlertEnabled] = usePageState("isEnabled", () =>
    Boolean(giValue.notified_for_alert),
  );
  const [notificationType, setNotificationType] = usePageState(
    "type",
    () => giValue.notification_type ?? "none",
  );
  if (!model.hasFeature(Vantor)) return null;

  const { label = "", sensor_high_limit: alertHigh, sensor_low_limit: alertLow } = giValue;
  const states = [
    { value: "on", name: giValue.binary_on_string || words.on },
    { value: "off", name: giValue.binary_off_string || words.off },
  ];
  return (
    <ThermostatAlertPageFrame
      thermostat={model}
      title={template(words.sensorAlertTemplate, { label })}
      name="binaryInputAlert"
      label={template(words.sensorAlertEnabledTemplate, { label })}
      isForThisOneOnly
      isEnabled={alertEnabled}
      onToggle={setAlertEnabled}
      save={() =>
        model.setSensorAlert({ alertEnabled, alertHigh, alertLow }, notificationType, giValue.sensor_id)
      }
    >
      <div style={styles.states}>
        {addColon(words.alertState)}
        {states.map(({ value, name }) => (
          <ThemedRadio
            key={value}
            checked={value === notificationType}
            onClick={() => setNotificationType(value)}
            style={{ padding: "0.75em 0.25em" }}
          >
            {name}
          </ThemedRadio>
        ))}
      </div>
    </ThermostatAlertPageFrame>
  );
}

const styles = prefixStyles({
  states: { padding: Theme.Padding.CONTENT },
});
