import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { dialogButtonsRef } from "ov-components/utils/bottomBar";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface DialogMessageProps {
  message: ReactNode;
  keepLineBreaks?: boolean;
  /** The buttons below the message. */
  children: ReactNode;
}

/** The content of confirmation and alert dialogs: a message above buttons. */
export function DialogMessage({ message, keepLineBreaks = false, children }: DialogMessageProps) {
  return (
    <div style={{ ...styles.box, whiteSpace: keepLineBreaks ? "pre-line" : "normal" }}>
      <ScrollableDiv style={styles.message}>{message}</ScrollableDiv>
      <div ref={dialogButtonsRef} style={styles.buttons}>
        {children}
      </div>
    </div>
  );
}

/**
 * The largest width of a message: the screen's width without the dialog's margins and the part of the close button
 * outside the dialog.
 */
const FREE_WIDTH = "100vw - 3.5em";

const styles = prefixStyles({
  box: {
    margin: "1em",
    minWidth: `min(10em, ${FREE_WIDTH})`,
    maxWidth: `min(80vw, ${FREE_WIDTH}, 30em)`,
    overflow: "hidden",
    overflowWrap: "break-word",
  },
  // Limits the message's height, so that the buttons below the message fit even on the smallest screen.
  message: { maxHeight: "calc(100vh - 9em)" },
  buttons: { display: "flex", justifyContent: "center", flexWrap: "wrap", gap: "0.5em", marginTop: "1em" },
});
