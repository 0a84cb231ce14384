import type { IconRecord } from "orvela_mobile/parseIconsFromServer";
import { IconThermostat } from "ov-components/Icons";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";

interface Props {
  value: Pick<IconRecord, "modifiers">;
  includeTemperature: boolean;
  style?: StylesObject;
}

const TEMPERATURE_MODIFIER = "temperature-";

/**
 * The thermostat icon. With `includeTemperature` it also shows the temperature, which the server sends as a modifier
 * such as "temperature-70".
 */
export function DeviceThermostatIcon({ value, includeTemperature, style }: Props) {
  if (!includeTemperature) return <IconThermostat style={style} />;

  const temperature = `${readTemperature(value.modifiers) ?? "--"}°`;
  return (
    <span style={prefixStyles({ ...styles.row, ...style })}>
      <IconThermostat style={styles.icon} />
      <span style={temperature.length > 3 ? styles.longTemperature : styles.temperature}>{temperature}</span>
    </span>
  );
}

function readTemperature(modifiers: readonly string[]): string | undefined {
  return modifiers
    .filter((modifier) => modifier.startsWith(TEMPERATURE_MODIFIER))
    .map((modifier) => modifier.slice(TEMPERATURE_MODIFIER.length))
    .filter(Boolean)
    .at(-1);
}

const styles = prefixStyles({
  row: {
    lineHeight: "0",
    margin: "0.2em 0.1em",
    fontSize: "0.5em",
    width: "1.5em",
    display: "flex",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
  },
  icon: { margin: "0 -0.25em" },
  temperature: { fontSize: "0.65em", marginLeft: "0.1em" },
  longTemperature: { fontSize: "0.35em", marginLeft: "0.1em" },
});
