import { Button } from "ov-components/Button";
import { Popover } from "ov-components/Popover";
import { type ComponentProps, useRef, useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Popovers";

export function Samples() {
  return (
    <div style={{ paddingTop: "8em" }}>
      <SampleRow title="They stand above and below their buttons">
        <PopoverSample arrowPosition="topLeft" />
        <PopoverSample arrowPosition="bottomLeft" />
        <PopoverSample arrowPosition="topRight" />
        <PopoverSample arrowPosition="bottomRight" />
      </SampleRow>
    </div>
  );
}

function PopoverSample({ arrowPosition }: Pick<ComponentProps<typeof Popover>, "arrowPosition">) {
  const [isOpen, setIsOpen] = useState(false);
  const anchor = useRef<HTMLDivElement>(null);
  return (
    <Sample name={arrowPosition}>
      <div ref={anchor}>
        <Button onTap={() => setIsOpen(true)}>Mode</Button>
      </div>
      <Popover
        open={isOpen}
        onRequestClose={() => setIsOpen(false)}
        arrowPosition={arrowPosition}
        getTargetRect={() => anchor.current?.getBoundingClientRect() ?? null}
      >
        <div style={{ padding: "1em", background: "white", boxShadow: "0 1px 6px rgba(0, 0, 0, 0.4)" }}>
          <Button onTap={() => setIsOpen(false)}>Away</Button>
        </div>
      </Popover>
    </Sample>
  );
}
