import { DetailsHeaderWrapper } from "orvela_mobile/components/Details/DetailsHeaders/DetailsHeaderWrapper";
import { DevicePageFrame, type DevicePageProps } from "orvela_mobile/components/Details/DevicePageFrame";
import { GroupMembers } from "orvela_mobile/components/Details/GroupMembers";
import type { Device } from "orvela_mobile/models/device";
import { Group, Sensor } from "orvela_mobile/models/mixins/device_features";
import { addColon } from "ov-components/Locales/addColon";
import type { TextsIn } from "ov-components/Locales/getTexts";
import { ThermostatDetailsHeader as texts } from "ov-components/Locales/sections/ov_components/ThermostatDetailsHeader";
import { useTexts } from "ov-components/Locales/useTexts";

/** The page of a thermostat with several zones. Each zone has its own tile and page. */
export function MultiZoneThermostatDetailsPage(props: DevicePageProps) {
  const { model } = props;
  const readings = listReadings(model, useTexts(texts));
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
                  {addColon(label)} {value}
                </div>
              ))}
            </DetailsHeaderWrapper>
          )}
          {model.hasFeature(Group) && <GroupMembers group={model} />}
        </>
      )}
    </DevicePageFrame>
  );
}

function listReadings(device: Device, words: TextsIn<typeof texts>) {
  const readSensor = (type: string) => device.hasFeature(Sensor) && device.getSensorDisplayValue(type);
  const speed = device.get("compressor_speed");
  return [
    { label: words.outside, value: readSensor(Sensor.Type.OUTDOOR_TEMPERATURE) },
    { label: words.humidity, value: readSensor(Sensor.Type.RELATIVE_HUMIDITY) },
    { label: words.compressorSpeed, value: speed && `${Math.round(speed * 100)}%` },
  ].filter(({ value }) => value);
}
