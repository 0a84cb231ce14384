import { NoStyleButton } from "ov-components/NoStyleButton";
import { simpleActiveBackgroundColor, Tappable, type TapTargetProps } from "ov-components/Tappable";
import { sleep } from "ov-components/utils/sleep";
import { TouchTap } from "ov-components/utils/touchTap";
import { type ReactNode, useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Taps";

export function Samples() {
  return (
    <SampleRow title="Each counts its taps, by finger, mouse or keyboard">
      <Counter name="Tappable">
        {(onTap, label) => (
          <Tappable onTap={onTap}>{(target) => <TapBox target={target}>{label}</TapBox>}</Tappable>
        )}
      </Counter>
      <Counter name="noDelay">
        {(onTap, label) => (
          <Tappable onTap={onTap} noDelay>
            {(target) => <TapBox target={target}>{label}</TapBox>}
          </Tappable>
        )}
      </Counter>
      <Counter name="Held for a second">
        {(onTap, label) => (
          <Tappable onTap={onTap} holdActiveUntil={() => sleep(1000)}>
            {(target) => <TapBox target={target}>{label}</TapBox>}
          </Tappable>
        )}
      </Counter>
      <Counter name="NoStyleButton">
        {(onTap, label) => (
          <NoStyleButton onTap={onTap} style={{ padding: "1em 1.5em" }}>
            {label}
          </NoStyleButton>
        )}
      </Counter>
      <Counter name="TouchTap, for fast typing">
        {(onTap, label) => (
          <TouchTap onTap={onTap}>{(target) => <TapBox target={target}>{label}</TapBox>}</TouchTap>
        )}
      </Counter>
    </SampleRow>
  );
}

function Counter({
  name,
  children,
}: {
  name: string;
  children: (onTap: () => void, label: string) => ReactNode;
}) {
  const [count, setCount] = useState(0);
  return <Sample name={name}>{children(() => setCount((taps) => taps + 1), `${count} taps`)}</Sample>;
}

function TapBox({ target, children }: { target: TapTargetProps; children: ReactNode }) {
  return (
    <NoStyleButton
      innerRef={target.tapTargetRefHandler}
      style={{
        padding: "1em 1.5em",
        borderRadius: 4,
        boxShadow: "inset 0 0 0 1px #bdbdbd",
        backgroundColor: simpleActiveBackgroundColor(target.active),
      }}
    >
      {children}
    </NoStyleButton>
  );
}
