import { ThermostatArrowControlsContainer } from "orvela_mobile/components/Controls/Thermostat/ThermostatArrowControlsContainer";
import { ThermostatModesControl } from "orvela_mobile/components/Controls/Thermostat/ThermostatModesControl";
import { NotConnected } from "orvela_mobile/components/Details/DetailsHeaders/NotConnected";
import { DevicePageFrame, type DevicePageProps } from "orvela_mobile/components/Details/DevicePageFrame";
import { createExtrasForDevice } from "orvela_mobile/components/DeviceExtras/createExtrasForDevice";
import { DrawUpdates } from "orvela_mobile/components/DrawUpdates";
import type { Device } from "orvela_mobile/models/device";
import { Sensor, Thermostat } from "orvela_mobile/models/mixins/device_features";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import { readSensor } from "orvela_mobile/models/mixins/device_features/sensor";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { ThermostatStatusPane } from "ov-components/Thermostat/ThermostatStatusPane";
import { useRef } from "react";
import { LayoutManager } from "./LayoutManager";

/**
 * The page of a residential thermostat. If it isn't connected, the last known values are shown and can't be changed.
 */
export function ThermostatDetailsPage(props: DevicePageProps) {
  const { model } = props;
  const layout = useRef<HTMLDivElement>(null);
  const takesChanges = !isOutOfReach(model);
  return (
    <DevicePageFrame {...props} name="ThermostatDetailsPage">
      {(callbacks) => (
        <>
          <DrawUpdates listenTo={model} events={["change"]} getNodeToStyle={() => layout.current} />
          <LayoutManager
            innerRef={layout}
            pane={<Status thermostat={model} />}
            controls={
              takesChanges ? (
                <ThermostatModesControl model={model} isStacked {...callbacks} />
              ) : (
                <NotConnected thermostat={model} />
              )
            }
            setpoints={
              takesChanges &&
              model.hasFeature(Thermostat) && <ThermostatArrowControlsContainer thermostat={model} />
            }
          />
          {createExtrasForDevice(model, callbacks)}
        </>
      )}
    </DevicePageFrame>
  );
}

function Status({ thermostat }: { thermostat: Device }) {
  const { temperature, status, status_icon, compressor_speed } = thermostat.attributes;
  // Limits the font size by the screen's width, so that the temperature never covers the arrows beside it.
  const fontSize = Number.isInteger(temperature ?? 0)
    ? "min(0.9em, 5.4vw, 18.5px)"
    : "min(0.75em, 4.5vw, 15.4px)";
  return (
    <div style={{ fontSize, opacity: isOutOfReach(thermostat) ? 0.4 : 1 }}>
      <ThermostatStatusPane
        temperature={temperature || "--"}
        systemStatus={status}
        statusIcon={parseIconsFromServer(status_icon)[0]?.element}
        temperatureOutside={readOutside(thermostat)}
        humidityRelative={readSensor(thermostat, Sensor.Type.RELATIVE_HUMIDITY) / 100}
        compressorSpeed={compressor_speed}
      />
    </div>
  );
}

function readOutside(thermostat: Device) {
  if (!thermostat.hasFeature(Sensor)) return undefined;
  const reading = readSensor(thermostat, Sensor.Type.OUTDOOR_TEMPERATURE);
  return Number.isNaN(reading) ? "--" : reading;
}
