import { BatteryIndicator } from "orvela_mobile/components/BatteryIndicator";
import { DetailsImage } from "orvela_mobile/components/Details/DetailsImage";
import { IconGroup } from "orvela_mobile/components/IconGroup";
import { listDeviceIcons } from "orvela_mobile/components/Tiles/listDeviceIcons";
import type { Device } from "orvela_mobile/models/device";
import { Battery, Connection } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { useColors } from "ov-components/ColorsProvider";
import { DateTime } from "ov-components/DateTime";
import { DefaultDeviceHeader as texts } from "ov-components/Locales/sections/orvela_mobile/details/DefaultDeviceHeader";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { DetailsHeaderWrapper } from "./DetailsHeaderWrapper";

/** The header of a device's page, with its icon and status. */
export function DefaultDeviceHeader({ model }: { model: Device }) {
  const imageSrc = model.get("imageSrc");
  const tertiaryStatus = model.get("status_tertiary");
  return (
    <DetailsHeaderWrapper model={model} style={styles.row}>
      {imageSrc ? (
        <DetailsImage imageSrc={imageSrc} imageAlt={model.get("name") ?? ""} />
      ) : (
        <IconGroup values={listDeviceIcons(model)} style={styles.icons} />
      )}
      <div data-component-section="status-text" style={styles.status}>
        <div data-component-status="primary" style={styles.primary}>
          {model.describeStatus()}
        </div>
        <div data-component-status="secondary" style={styles.further}>
          {model.get("status_secondary")}
        </div>
        {tertiaryStatus && (
          <div data-component-status="tertiary" style={{ ...styles.further, marginTop: "0.25em" }}>
            {tertiaryStatus}
          </div>
        )}
        <div style={styles.reports}>
          {model.hasFeature(Battery) && model.get("battery_label") && <BatteryReport device={model} />}
          {model.hasFeature(Connection) && <ConnectionReport device={model} />}
        </div>
      </div>
    </DetailsHeaderWrapper>
  );
}

function BatteryReport({ device }: { device: DeviceWith<typeof Battery> }) {
  const { batteryTemplate, lastUpdated } = useTexts(texts);
  const updatedAt = device.get("battery_updated_at");
  return (
    <div data-component-section="battery" style={styles.battery}>
      <BatteryIndicator
        inline
        icon={device.get("battery_icon")}
        label={template(batteryTemplate, { level: device.get("battery_label") ?? "" })}
      />
      {updatedAt && (
        <div style={styles.further}>
          <span style={styles.label}>{lastUpdated} </span>
          <DateTime value={updatedAt} relative />
        </div>
      )}
    </div>
  );
}

function ConnectionReport({ device }: { device: DeviceWith<typeof Connection> }) {
  const { RED } = useColors();
  const words = useTexts(texts);
  if (device.get("is_connected") === false) return <div style={{ color: RED }}>{words.notConnected}</div>;
  const strength = device.get("connection_strength");
  if (typeof strength !== "number") return null;
  return (
    <div>
      {template(words.signalStrengthTemplate, { strength: strength < 50 ? words.low : `${strength}%` })}
    </div>
  );
}

const styles = prefixStyles({
  row: { display: "flex", alignItems: "center", justifyContent: "center" },
  icons: { fontSize: "4em", margin: 0 },
  status: { marginLeft: "0.25em", fontSize: "0.8em", textAlign: "left" },
  primary: { fontSize: "1.1em", fontWeight: Theme.Font.WEIGHT_BOLD },
  further: { fontSize: "0.8em" },
  reports: { maxWidth: "12em" },
  label: { fontWeight: Theme.Font.WEIGHT_BOLD },
  battery: { marginTop: "0.4em", fontSize: "0.9em" },
});
