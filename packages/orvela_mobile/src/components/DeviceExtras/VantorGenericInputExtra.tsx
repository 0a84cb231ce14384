import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ExtraProps } from "./ExtraProps";
import { readGenericInput } from "./readGenericInput";

/** The section for electric contacts and temperature sensors that are wired to a commercial thermostat. */
export function VantorGenericInputExtra({ model }: ExtraProps) {
  const enabledInputs = model.get("generic_input_sensors")?.filter((input) => input.enabled) ?? [];
  if (enabledInputs.length === 0) return null;
  return (
    <DetailsSection>
      {enabledInputs.map((input) => {
        const { symbol, text } = readGenericInput(input, model.get("temperature_scale"));
        return (
          <div key={input.sensor_id} style={styles.row}>
            <div style={styles.cell}>{input.label}</div>
            <div style={{ ...styles.cell, textAlign: "right" }}>
              {symbol && <u>{symbol}</u>} {text}
            </div>
          </div>
        );
      })}
    </DetailsSection>
  );
}

const styles = prefixStyles({
  row: { display: "flex", borderTop: "2px solid #CCC" },
  cell: { ...Theme.Styles.flexStretchEqual, margin: "0.75em 0.5em" },
});
