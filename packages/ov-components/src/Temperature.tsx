import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";

interface TemperatureProps {
  /** A number, or a text such as "--". */
  temperature: number | string;
  bold?: boolean;
  fontSize?: number | string;
  style?: StylesObject;
}

/** A large temperature, with small decimals below the degree sign. */
export function Temperature({ temperature, bold = false, fontSize, style }: TemperatureProps) {
  const [whole, decimals] = String(temperature).split(".");
  const weight = bold ? 300 : 200;
  return (
    <span
      data-component-name="Temperature"
      style={{ ...styles.temperature, fontSize, fontWeight: weight, ...style }}
    >
      {whole}
      <span style={styles.degree}>°</span>
      {decimals && <span style={{ fontSize: "0.5em", fontWeight: bold ? 400 : 200 }}>.{decimals}</span>}
    </span>
  );
}

const styles = prefixStyles({
  // Keeps the decimals on the same line as the whole degrees.
  temperature: { whiteSpace: "nowrap" },
  degree: { display: "inline-block", width: 0 },
});
