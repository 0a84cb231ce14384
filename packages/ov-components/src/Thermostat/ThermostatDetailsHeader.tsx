import { useColors } from "ov-components/ColorsProvider";
import { IconThermostat } from "ov-components/Icons";
import { addColon } from "ov-components/Locales/addColon";
import { ThermostatDetailsHeader as texts } from "ov-components/Locales/sections/ov_components/ThermostatDetailsHeader";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { formatPercent, isReading } from "./readings";

interface ThermostatDetailsHeaderProps {
  temperature?: number;
  systemStatus?: string;
  temperatureOutside?: number;
  /** The relative humidity from 0 to 1, not shown if it isn't a number. The same applies to `compressorSpeed`. */
  humidityRelative?: number;
  compressorSpeed?: number;
}

/** The header of a thermostat's page, with its temperature, status and other readings. */
export function ThermostatDetailsHeader(props: ThermostatDetailsHeaderProps) {
  const { temperature, systemStatus, temperatureOutside, humidityRelative, compressorSpeed } = props;
  const { PRIMARY, DETAILS_HEADER_BACKGROUND } = useColors();
  const words = useTexts(texts);

  const readings = [
    { label: words.outside, value: isReading(temperatureOutside) && `${temperatureOutside}°` },
    { label: words.humidity, value: isReading(humidityRelative) && formatPercent(humidityRelative) },
    { label: words.compressorSpeed, value: isReading(compressorSpeed) && formatPercent(compressorSpeed) },
  ].filter(({ value }) => value);

  return (
    <div
      data-component-name="ThermostatDetailsHeader"
      style={{ ...styles.header, color: PRIMARY, backgroundColor: DETAILS_HEADER_BACKGROUND }}
    >
      <div style={styles.row}>
        <ValueCallout value={`${temperature || "--"}°`} />
        {(systemStatus || readings.length > 0) && (
          <div style={styles.details}>
            {systemStatus && <div style={styles.status}>{systemStatus}</div>}
            {readings.map(({ label, value }) => (
              <div key={label} style={styles.reading}>
                {`${addColon(label)}\u00a0${value}`}
              </div>
            ))}
          </div>
        )}
      </div>
    </div>
  );
}

function ValueCallout({ value }: { value: string }) {
  const { PRIMARY } = useColors();
  return (
    <div style={{ ...styles.temperature, fontSize: value.length <= 3 ? 68 : 48 }}>
      <IconThermostat color={PRIMARY} size={80} style={styles.icon} />
      {value}
    </div>
  );
}

const styles = prefixStyles({
  header: { width: "100%", padding: Theme.Padding.CONTENT },
  row: {
    display: "flex",
    // Moves the details below the temperature if they don't fit beside it, such as long words on the smallest phones.
    flexWrap: "wrap",
    justifyContent: "space-evenly",
    alignItems: "center",
    ...Theme.Styles.column,
  },
  temperature: { display: "flex", alignItems: "center", lineHeight: 1 },
  // Negative margins, because the icon's drawing is narrower than its frame.
  icon: { margin: "0 -10px 0 -20px" },
  details: { marginLeft: "1.5em", textAlign: "left" },
  status: { fontSize: 20 },
  reading: { fontSize: 16 },
});
