import type { Device } from "orvela_mobile/models/device";
import { Sensor, type Thermostat } from "orvela_mobile/models/mixins/device_features";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { useColors } from "ov-components/ColorsProvider";
import { VantorThermostatHeader as texts } from "ov-components/Locales/sections/orvela_mobile/details/VantorThermostatHeader";
import { useTexts } from "ov-components/Locales/useTexts";
import { ThermostatDetailsHeader } from "ov-components/Thermostat/ThermostatDetailsHeader";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { DetailsHeaderWrapper } from "./DetailsHeaderWrapper";

interface VantorThermostatHeaderProps {
  model: DeviceWith<typeof Thermostat>;
  /** From 0 to 1. Commercial thermostats don't show it. */
  compressorSpeed?: number;
  style?: StylesObject;
}

/** What a thermostat measures and does, or last did before it went out of reach. */
export function VantorThermostatHeader({ model, compressorSpeed, style }: VantorThermostatHeaderProps) {
  return (
    <DetailsHeaderWrapper model={model} style={{ padding: "", background: "none", ...style }}>
      <div style={isOutOfReach(model) ? styles.outdated : undefined}>
        <ThermostatDetailsHeader
          temperature={model.get("temperature")}
          systemStatus={model.get("status")}
          temperatureOutside={readSensor(model, Sensor.Type.OUTDOOR_TEMPERATURE)}
          humidityRelative={readSensor(model, Sensor.Type.RELATIVE_HUMIDITY) / 100}
          compressorSpeed={compressorSpeed}
        />
      </div>
      {isOutOfReach(model) && <NotConnected />}
    </DetailsHeaderWrapper>
  );
}

/** Not a number without a reading, which the header leaves out. */
const readSensor = (device: Device, type: string) =>
  device.hasFeature(Sensor) ? Number.parseFloat(String(device.getSensorValue(type))) : Number.NaN;

function NotConnected() {
  const { RED } = useColors();
  const { notConnected } = useTexts(texts);
  return (
    <div role="status" style={{ ...styles.notConnected, color: RED }}>
      {notConnected}
    </div>
  );
}

const styles = prefixStyles({
  outdated: { opacity: 0.4 },
  notConnected: { padding: "0.5em 1em" },
});
