import { useColors } from "ov-components/ColorsProvider";
import { addColon } from "ov-components/Locales/addColon";
import { ThermostatStatusPane as texts } from "ov-components/Locales/sections/ov_components/ThermostatStatusPane";
import { useTexts } from "ov-components/Locales/useTexts";
import { Temperature } from "ov-components/Temperature";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";
import { formatPercent, isReading } from "./readings";

interface ThermostatStatusPaneProps {
  /** The measured temperature, or "--" if there is none. The same applies to `temperatureOutside`. */
  temperature: number | string;
  systemStatus?: string;
  statusIcon?: ReactNode;
  temperatureOutside?: number | string;
  /** The relative humidity from 0 to 1, not shown if it isn't a number. The same applies to `compressorSpeed`. */
  humidityRelative?: number;
  compressorSpeed?: number;
}

/** A thermostat's temperature in large digits, with its status and other readings below. */
export function ThermostatStatusPane(props: ThermostatStatusPaneProps) {
  const { temperature, systemStatus, temperatureOutside, humidityRelative, compressorSpeed } = props;
  const { PRIMARY } = useColors();
  const { outside, humidity, compressor } = useTexts(texts);
  const isLong = String(temperature).split(".")[0].length > 2;

  return (
    <div data-component-name="ThermostatStatusPane" style={{ ...styles.pane, color: PRIMARY }}>
      <Temperature temperature={temperature} fontSize={isLong ? "5.5em" : "6.5em"} />
      {systemStatus && (
        <Callout style={styles.status}>
          {props.statusIcon && <span style={styles.icon}>{props.statusIcon}</span>}
          {systemStatus}
        </Callout>
      )}
      {temperatureOutside !== undefined && <Callout label={outside}>{temperatureOutside}°</Callout>}
      {isReading(humidityRelative) && <Callout label={humidity}>{formatPercent(humidityRelative)}</Callout>}
      {isReading(compressorSpeed) && <Callout label={compressor}>{formatPercent(compressorSpeed)}</Callout>}
    </div>
  );
}

interface CalloutProps {
  label?: string;
  children: ReactNode;
  style?: StylesObject;
}

function Callout({ label, children, style }: CalloutProps) {
  return (
    <div style={{ ...styles.callout, ...style }}>
      {label && `${addColon(label)}\u00a0`}
      {children}
    </div>
  );
}

const styles = prefixStyles({
  pane: { display: "flex", flexDirection: "column", alignItems: "flex-start", lineHeight: 1.2 },
  callout: { display: "flex", alignItems: "baseline", fontWeight: 300 },
  status: { fontSize: "1.3em", marginBottom: "1em" },
  icon: { fontSize: "1.5em", marginRight: "0.2em" },
});
