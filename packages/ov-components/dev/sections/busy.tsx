import { LinearProgress } from "ov-components/LinearProgress";
import { SectionSpinnerOverlay } from "ov-components/SectionSpinnerOverlay";
import { Spinner } from "ov-components/Spinner";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Busy";

export function Samples() {
  return (
    <SampleRow>
      {[16, 20, 96, 128].map((diameter) => (
        <Sample key={diameter} name={`${diameter} px`}>
          <Spinner diameter={diameter} />
        </Sample>
      ))}
      <Sample name="A section that is being saved" wide>
        <div style={{ position: "relative", isolation: "isolate", padding: "2em" }}>
          Occupied: heat to 70°, cool to 75°. Unoccupied: heat to 60°, cool to 85°.
          <SectionSpinnerOverlay />
        </div>
      </Sample>
      <Sample name="Loading" wide>
        <LinearProgress indeterminate />
      </Sample>
      <Sample name="Step 3 of 7" wide>
        <LinearProgress max={7} value={3} />
      </Sample>
    </SampleRow>
  );
}
