import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { ChoiceButton } from "orvela_mobile/models/choice";
import { Button, type ButtonTheme } from "ov-components/Button";
import { Dialog } from "ov-components/Dialog";
import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import { ServerHtml } from "ov-components/ServerHtml";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";
import { answerChoice } from "./answerChoice";

const SHEET_ID = "orvela-js_ChoiceDialog";
const FORMATTED = `${SHEET_ID}_unreset`;

interface ChoiceDialogProps {
  open: boolean;
  title: string;
  /** The message as HTML. */
  text: string;
  buttons?: readonly ChoiceButton[];
  onDismiss: () => void;
}

export function ChoiceDialog({ open, title, text, buttons = [], onDismiss }: ChoiceDialogProps) {
  const [isAnswering, setIsAnswering] = useState(false);

  const answer = async (button: ChoiceButton) => {
    setIsAnswering(true);
    try {
      await answerChoice(button);
    } catch (error) {
      ErrorReporter.captureException(error, { choice: title });
    } finally {
      setIsAnswering(false);
      onDismiss();
    }
  };

  return (
    <Dialog open={open} onTapBackground={onDismiss} onRequestClose={onDismiss}>
      <div style={styles.content}>
        <GlobalStyleSheet
          id={SHEET_ID}
          sheet={`.${FORMATTED} i { font-style: italic; } .${FORMATTED} b { font-weight: bold; }`}
        />
        <h1 style={styles.title}>{title}</h1>
        <ServerHtml className={FORMATTED} html={text} />
        {buttons.length > 0 && (
          <div style={styles.buttons}>
            {buttons.map((button) => (
              <Button
                key={button.text}
                full
                theme={button.type as ButtonTheme}
                disabled={isAnswering}
                onTap={() => answer(button)}
              >
                {button.text}
              </Button>
            ))}
          </div>
        )}
      </div>
    </Dialog>
  );
}

const styles = prefixStyles({
  content: {
    width: "80vw",
    maxWidth: "20em",
    maxHeight: "80vh",
    overflowY: "auto",
    padding: "1em",
    boxSizing: "border-box",
  },
  title: { margin: "0 0 0.5em", fontSize: "1.15em", fontWeight: Theme.Font.WEIGHT_BOLD },
  buttons: { marginTop: "1em", textAlign: "center" },
});
