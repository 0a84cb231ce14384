import { Button } from "ov-components/Button";
import { ButtonGroup } from "ov-components/ButtonGroup";
import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { type ComponentProps, useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Dialogs";

export function Samples() {
  return (
    <SampleRow>
      <DialogSample name="With a close button" />
      <DialogSample name="Without a close button" noCloseButton />
      <DialogSample name="Docked" docked />
      <DialogSample name="Only its buttons close it" onTapBackground={undefined} />
      <MessageSample />
    </SampleRow>
  );
}

const LONG_MESSAGE = "The thermostats of this building take their new settings one after the other. ".repeat(
  12,
);

function MessageSample() {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <Sample name="A long message">
      <Button onTap={() => setIsOpen(true)}>Open</Button>
      <Dialog open={isOpen} onTapBackground={close} onRequestClose={close}>
        <DialogMessage message={LONG_MESSAGE}>
          <DialogButton onTap={close}>OK</DialogButton>
        </DialogMessage>
      </Dialog>
    </Sample>
  );
}

function DialogSample({ name, ...dialogProps }: { name: string } & ComponentProps<typeof Dialog>) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <Sample name={name}>
      <Button onTap={() => setIsOpen(true)}>Open</Button>
      <Dialog open={isOpen} onTapBackground={close} onRequestClose={close} {...dialogProps}>
        <div style={{ padding: "1em", maxWidth: "18em" }}>
          <p style={{ margin: "0 0 1em" }}>Apply these settings to all thermostats of the building?</p>
          <ButtonGroup>
            <Button theme="ghost" onTap={close}>
              No
            </Button>
            <Button onTap={close}>Yes</Button>
          </ButtonGroup>
        </div>
      </Dialog>
    </Sample>
  );
}
