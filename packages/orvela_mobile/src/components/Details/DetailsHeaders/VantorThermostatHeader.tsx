import { Sensor, type Thermostat } from "orvela_mobile/models/mixins/device_features";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { readSensor } from "orvela_mobile/models/mixins/device_features/sensor";
import { ThermostatDetailsHeader } from "ov-components/Thermostat/ThermostatDetailsHeader";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { DetailsHeaderWrapper } from "./DetailsHeaderWrapper";
import { NotConnected } from "./NotConnected";

interface VantorThermostatHeaderProps {
  model: DeviceWith<typeof Thermostat>;
  /** The current speed of the compressor from 0 to 1. Only given for residential thermostats. */
  compressorSpeed?: number;
  style?: StylesObject;
}

/** The header of a thermostat in both editions. The values are pale if they may be outdated. */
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
      {isOutOfReach(model) && <NotConnected thermostat={model} />}
    </DetailsHeaderWrapper>
  );
}

const styles = prefixStyles({
  outdated: { opacity: 0.4 },
});
