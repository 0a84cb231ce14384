import { DetailsHeaderWrapper } from "orvela_mobile/components/Details/DetailsHeaders/DetailsHeaderWrapper";
import { DevicePageFrame, type DevicePageProps } from "orvela_mobile/components/Details/DevicePageFrame";
import { TileList } from "orvela_mobile/components/TileList";
import type { Device } from "orvela_mobile/models/device";
import { Group, Sensor, ThermostatCompressorSpeed } from "orvela_mobile/models/mixins/device_features";

/** A thermostat system with its zones. They are operated from their own tiles and pages. */
export function MultiZoneThermostatDetailsPage(props: DevicePageProps) {
  const { model } = props;
  const readings = listReadings(model);
  return (
    <DevicePageFrame
      {...props}
      name="MultiZoneThermostatDetailsPage"
      trackingKey={`MultiZoneThermostatDetailsPage-${model.url()}`}
      hasHeader={readings.length > 0}
    >
      {() => (
        <>
          {readings.length > 0 && (
            <DetailsHeaderWrapper>
              {readings.map(({ label, value }) => (
                <div key={label}>
                  {label}: {value}
                </div>
              ))}
            </DetailsHeaderWrapper>
          )}
          {model.hasFeature(Group) && <TileList collection={model.getGroupMembers()} />}
        </>
      )}
    </DevicePageFrame>
  );
}

function listReadings(device: Device) {
  const readSensor = (type: string) => device.hasFeature(Sensor) && device.getSensorDisplayValue(type);
  const speed = device.hasFeature(ThermostatCompressorSpeed) && device.get("compressor_speed");
  return [
    { label: "Outside", value: readSensor(Sensor.Type.OUTDOOR_TEMPERATURE) },
    { label: "Humidity", value: readSensor(Sensor.Type.RELATIVE_HUMIDITY) },
    { label: "Compressor Speed", value: speed && `${Math.round(speed * 100)}%` },
  ].filter(({ value }) => value);
}
