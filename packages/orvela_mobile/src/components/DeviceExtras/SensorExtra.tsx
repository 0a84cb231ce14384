import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { Sensor, Thermostat } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { ItemList } from "ov-components/ItemList";
import { SensorExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/SensorExtra";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ExtraProps } from "./ExtraProps";

/** The readings that this section omits for thermostats, since the page's header already shows them. */
const HEADER_READINGS: string[] = [Sensor.Type.RELATIVE_HUMIDITY, Sensor.Type.OUTDOOR_TEMPERATURE];

/** The section for the readings of a device's sensors. */
export function SensorExtra({ model }: ExtraProps<DeviceWith<typeof Sensor>>) {
  const { sensorReadings } = useTexts(texts);
  const readings = model
    .getSensorTypes()
    .filter((type) => !(model.hasFeature(Thermostat) && HEADER_READINGS.includes(type)))
    .map((type) => ({ id: type, label: type, children: model.getSensorDisplayValue(type) }))
    .filter(({ children }) => children !== null);
  if (readings.length === 0) return null;
  return (
    <DetailsSection label={sensorReadings}>
      <ItemList id="sensor-readings" items={readings} />
    </DetailsSection>
  );
}
