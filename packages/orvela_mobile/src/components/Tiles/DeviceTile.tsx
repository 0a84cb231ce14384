import { BatteryIndicator } from "orvela_mobile/components/BatteryIndicator";
import { createTileControlsForDevice } from "orvela_mobile/components/Controls/createControlsForModel";
import { useBusy } from "orvela_mobile/components/Controls/useBusy";
import { IconGroup } from "orvela_mobile/components/IconGroup";
import { MinimalBatteryIndicator } from "orvela_mobile/components/MinimalBatteryIndicator";
import { useDarkMode } from "orvela_mobile/components/useDarkMode";
import { history } from "orvela_mobile/history";
import { getIconModifiers } from "orvela_mobile/icons/firstServerIcon";
import type { Device } from "orvela_mobile/models/device";
import { Battery } from "orvela_mobile/models/mixins/device_features";
import { type ColorSet, useColors } from "ov-components/ColorsProvider";
import type { TapTargetProps } from "ov-components/Tappable";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { IconGroupTileWrapper } from "./IconGroupTileWrapper";
import { listDeviceIcons } from "./listDeviceIcons";
import { TileBody } from "./TileBody";
import { TileContents } from "./TileContents";
import type { TileProps } from "./tileStyles";

/** The tile of a device with its status and its first control. */
export function DeviceTile({ model, tileStyles }: TileProps<Device>) {
  const busy = useBusy(model);
  const control = createTileControlsForDevice(model, busy.callbacks);
  const Body = model.get("imageSrc") ? PictureBody : IconBody;

  return (
    <TileContents
      name="DeviceTile"
      data-status={model.describeStatus()}
      style={tileStyles.contents}
      onTap={() => history.push("/app/devices/details", { device: model })}
      isBusy={busy.isBusy}
    >
      {(tap) => (
        <>
          <Body model={model} tileStyles={tileStyles} tap={tap} hasControls={control !== null} />
          {control}
        </>
      )}
    </TileContents>
  );
}

interface BodyProps extends TileProps<Device> {
  tap: TapTargetProps;
  hasControls: boolean;
}

function IconBody({ model, tileStyles, tap, hasControls }: BodyProps) {
  const icons = listDeviceIcons(model);
  return (
    <TileBody
      innerRef={tap.tapTargetRefHandler}
      hasControls={hasControls}
      header={<CornerBattery model={model} />}
    >
      <IconGroupTileWrapper values={icons} unique>
        <IconGroup values={icons} unique style={tileStyles.icon} />
      </IconGroupTileWrapper>
      <div className="tile-title" style={tileStyles.title}>
        {model.get("name")}
      </div>
      <div
        className={["tile-status", readActivity(model), ...getIconModifiers(model.get("icon"))].join(" ")}
        style={tileStyles.status}
      >
        {model.describeStatus()}
      </div>
    </TileBody>
  );
}

function CornerBattery({ model }: { model: Device }) {
  if (!model.hasFeature(Battery)) return null;
  const label = model.get("battery_label");
  return (
    <BatteryIndicator
      icon={model.get("battery_icon")}
      label={label === "Unknown" ? "?" : label}
      level={model.get("battery_level")}
    />
  );
}

/** The picture of a camera, with its name on a band whose colour shows the camera's state. */
function PictureBody({ model, tileStyles, tap, hasControls }: BodyProps) {
  const colors = useColors();
  const { maybeInvert } = useDarkMode();
  const stateColor = _deviceStateColor(getIconModifiers(model.get("icon")), colors);
  return (
    <TileBody
      innerRef={tap.tapTargetRefHandler}
      hasControls={hasControls}
      backgroundStyle={{
        background: `black ${toCssUrl(model.get("imageSrc") ?? "")} center / cover no-repeat`,
        opacity: tap.active ? 0.5 : 1,
        ...maybeInvert,
      }}
      header={
        <div
          className="tile-title"
          style={{
            ...tileStyles.title,
            ...styles.band,
            color: colors.HEADER_BACKGROUND,
            backgroundColor: getColorWithOpacity(stateColor, 0.5),
            ...maybeInvert,
          }}
        >
          <span style={styles.name}>{model.get("name")}</span>
          {model.hasFeature(Battery) && (
            <MinimalBatteryIndicator icon={model.get("battery_icon")} style={styles.battery} />
          )}
        </div>
      }
    />
  );
}

/**
 * Returns "heating" or "cooling" while a thermostat does so, otherwise "". Reads the name of the icon, since the status
 * is translated.
 */
function readActivity(device: Device): string {
  const [icon] = ([device.get("status_icon")] as unknown[]).flat(Number.POSITIVE_INFINITY);
  const name = String((icon as { name?: string } | undefined)?.name ?? icon).toLowerCase();
  return name === "heating" || name === "cooling" ? name : "";
}

/** Returns the colour for the most serious of a device's states, which `modifiers` contains. */
export function _deviceStateColor(modifiers: readonly string[], colors: ColorSet): string {
  const has = (...states: string[]) => states.some((state) => modifiers.includes(state));
  if (has("emergency", "alert", "insecure", "disconnected")) return colors.RED;
  if (has("warning")) return colors.WARNING;
  if (has("heat")) return colors.HEAT;
  if (has("cool")) return colors.COOL;
  return colors.TEXT_SECONDARY;
}

/** Adds an opacity to a colour such as "#E2231A". Colours in other formats are returned unchanged. */
export function getColorWithOpacity(color: string, opacity: number): string {
  if (!color.startsWith("#")) return color;
  const channels = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  return `rgba(${[...channels, opacity].join(",")})`;
}

/** Encodes the characters that would end the string in CSS. */
const toCssUrl = (address: string) => `url("${address.replace(/["\\\n\r\f]/g, encodeURIComponent)}")`;

const styles = prefixStyles({
  band: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    display: "flex",
    alignItems: "center",
    justifyContent: "space-between",
    padding: "0.25em 0.5em",
  },
  name: { overflow: "hidden", textOverflow: "ellipsis" },
  battery: { flex: "none", fontSize: "0.85em", marginLeft: "0.25em" },
});
