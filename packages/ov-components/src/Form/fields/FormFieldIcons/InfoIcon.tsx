import { Button } from "ov-components/Button";
import { Dialog } from "ov-components/Dialog";
import { IconInfo } from "ov-components/Icons";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";

/** A button that opens an explanation of the field. */
export function InfoIcon({ dialogText }: { dialogText?: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen((wasOpen) => !wasOpen);

  return (
    <>
      <Button aria-label="Field info" onTap={toggle} style={styles.button}>
        <IconInfo />
      </Button>
      <Dialog open={isOpen} onTapBackground={toggle} onRequestClose={toggle}>
        <div style={styles.explanation}>
          {dialogText}
          <div style={styles.buttons}>
            <Button onTap={toggle}>Ok</Button>
          </div>
        </div>
      </Dialog>
    </>
  );
}

const styles = prefixStyles({
  button: { padding: 0, borderRadius: "50%", backgroundColor: "transparent", color: "inherit" },
  explanation: { margin: "1em", minWidth: "10em", maxWidth: "80vw", overflow: "hidden" },
  buttons: { display: "flex", justifyContent: "center", margin: "1em 1em 0" },
});
