import { useColors } from "ov-components/ColorsProvider";
import { DateTime } from "ov-components/DateTime";
import { Heading } from "ov-components/Heading";
import { IconThermostat } from "ov-components/Icons";
import { RichLabel } from "ov-components/RichLabel";
import { Section } from "ov-components/Section";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Text";

const START = "2026-05-01T09:05:00";
const SIZES = ["0.65em", "0.7em", "0.8em", "0.9em", "1em", "1.1em", "1.2em", "1.5em", "2em"];

export function Samples() {
  const colors = useColors();
  return (
    <>
      <SampleRow title="Sizes, in parts of the base size of 19 px">
        {SIZES.map((fontSize) => (
          <Sample key={fontSize} name={fontSize} wide>
            <div style={{ fontSize, color: colors.TEXT }}>Lobby thermostat, 72°</div>
          </Sample>
        ))}
      </SampleRow>
      <SampleRow title="Colours of text">
        {(["TEXT", "TITLE", "LABEL", "TEXT_SECONDARY", "IMPORTANT", "ANCHOR", "RED"] as const).map((role) => (
          <Sample key={role} name={role}>
            <div style={{ color: colors[role] }}>Lobby thermostat</div>
          </Sample>
        ))}
      </SampleRow>
      <Heading label="Heading" />
      <Section label="Section">The content stands in from the edges, its heading with it.</Section>
      <SampleRow title="A point in time">
        <Sample name="In full">
          <DateTime value={START} />
        </Sample>
        <Sample name="natural">
          <DateTime natural value={START} />
        </Sample>
        <Sample name="relative">
          <DateTime relative value={START} />
        </Sample>
      </SampleRow>
      <SampleRow title="Rich label">
        <Sample name="Icon, label, description" wide>
          <RichLabel icon={<IconThermostat />} label="Lobby" description="Heating to 70°" />
        </Sample>
        <Sample name="Long label in a narrow place" style={{ width: 200 }}>
          <RichLabel
            icon={<IconThermostat />}
            label="Conference room on the second floor"
            description="Off"
          />
        </Sample>
      </SampleRow>
    </>
  );
}
