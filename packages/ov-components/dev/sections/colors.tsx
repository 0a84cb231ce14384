import { useColors } from "ov-components/ColorsProvider";
import { contrast } from "../contrast";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Colours";

export function Samples() {
  const { colorSetName, ...roles } = useColors();
  return (
    <SampleRow title={`Colour set "${colorSetName}", with the contrast of white text on each colour`}>
      {Object.entries(roles).map(([role, color]) => (
        <Sample key={role} name={role}>
          <div
            style={{
              width: 150,
              padding: "1.4em 0.6em 0.4em",
              borderRadius: 6,
              boxShadow: "inset 0 0 0 1px rgba(0, 0, 0, 0.12)",
              background: color || "repeating-linear-gradient(45deg, #fff 0 6px, #eee 6px 12px)",
              color: color && contrast("#ffffff", color) >= 3 ? "white" : "black",
              fontSize: "0.7em",
            }}
          >
            {color || "none"}
            <div>{color && contrast("#ffffff", color).toFixed(1)}</div>
          </div>
        </Sample>
      ))}
    </SampleRow>
  );
}
