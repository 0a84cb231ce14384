import { NoStyleButton } from "ov-components/NoStyleButton";
import { SlideToUnlock } from "ov-components/SlideToUnlock";
import { Toggle } from "ov-components/Toggle";
import { type ComponentProps, type ReactNode, useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Switches";

const LOOKS = ["Android", "iOS"] as const;

export function Samples() {
  return (
    <>
      {LOOKS.map((look) => (
        <SampleRow key={look} title={`Toggle on ${look}`}>
          <ToggleSample name="Off" look={look} />
          <ToggleSample name="On" look={look} checked />
          <ToggleSample name="Disabled" look={look} disabled />
          <ToggleSample name="Disabled, on" look={look} disabled checked />
        </SampleRow>
      ))}
      <SampleRow>
        <Sample name="The owner refuses every change">
          <Holder value={false}>
            {(_, setValue) => <Toggle aria-label="Refused" onChange={() => setValue(false)} />}
          </Holder>
        </Sample>
        <Sample name="The whole row is tapped" wide>
          <Holder value>
            {(value, setValue) => (
              <NoStyleButton onTap={() => setValue(!value)} style={{ width: "100%", padding: "0.6em" }}>
                <div style={{ display: "flex", justifyContent: "space-between", alignItems: "center" }}>
                  Streaming Enabled
                  <Toggle checked={value} onChange={setValue} changeOnTap={false} />
                </div>
              </NoStyleButton>
            )}
          </Holder>
        </Sample>
        <SlideSample name="SlideToUnlock, for a lock" locked />
        <SlideSample name="For a garage door" locked={false} lockedLabel="Closed" unlockedLabel="Open" />
        <SlideSample name="Disabled" locked disabled />
      </SampleRow>
    </>
  );
}

type ToggleSampleProps = ComponentProps<typeof Toggle> & { name: string; look: (typeof LOOKS)[number] };

function ToggleSample({ name, look, checked = false, ...props }: ToggleSampleProps) {
  return (
    <Sample name={name}>
      <Holder value={checked}>
        {(value, setValue) => (
          <Toggle {...props} forceType={look} aria-label={name} checked={value} onChange={setValue} />
        )}
      </Holder>
    </Sample>
  );
}

type SlideSampleProps = Omit<ComponentProps<typeof SlideToUnlock>, "onChange"> & { name: string };

function SlideSample({ name, locked, ...props }: SlideSampleProps) {
  return (
    <Sample name={name} wide>
      <Holder value={locked}>
        {(value, setValue) => <SlideToUnlock {...props} locked={value} onChange={setValue} />}
      </Holder>
    </Sample>
  );
}

interface HolderProps {
  value: boolean;
  children: (value: boolean, setValue: (value: boolean) => void) => ReactNode;
}

/**
 * Stores the value of a sample control, so that the control can be tried out. In the app the control's parent does
 * this.
 */
function Holder({ value: initialValue, children }: HolderProps) {
  const [value, setValue] = useState(initialValue);
  return children(value, setValue);
}
