import { BackButtonResponder } from "ov-components/BackButtonResponder";
import { Button } from "ov-components/Button";
import { DialogBackground } from "ov-components/Dialog/DialogBackground";
import { IconClose } from "ov-components/Icons";
import { Dialog as texts } from "ov-components/Locales/sections/ov_components/Dialog";
import { useTexts } from "ov-components/Locales/useTexts";
import { MountOnBody } from "ov-components/MountOnBody";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { TouchArea } from "ov-components/TouchArea";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { type ReactNode, useEffect, useRef } from "react";

export { DialogBackground };

interface DialogProps {
  open?: boolean;
  /** The dialog's content. Rendered in a separate React root, so it can't use the React contexts of the page. */
  children?: ReactNode;
  /** Called for a tap beside the dialog or on the close button. Without this callback there is no close button. */
  onTapBackground?: () => void;
  /** Called for the phone's Back button. Without this callback, the press goes to the dialog or page beneath. */
  onRequestClose?: () => void;
  /** Whether the dialog is at the bottom of the screen and as wide as the screen. */
  docked?: boolean;
  noCloseButton?: boolean;
  noFocusOnOpen?: boolean;
  style?: StylesObject;
}

/** A box over the dimmed screen. It never closes by itself: the caller has to set `open` to false. */
export function Dialog({ open = false, ...props }: DialogProps) {
  return <MountOnBody covers="older">{open && <OpenDialog {...props} />}</MountOnBody>;
}

function OpenDialog(props: Omit<DialogProps, "open">) {
  const { children, onTapBackground, onRequestClose, docked, noCloseButton, noFocusOnOpen, style } = props;
  const { backdrop } = useTexts(texts);
  const box = useRef<HTMLDivElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: moves the focus only when the dialog opens
  useEffect(() => {
    // Focuses the dialog with a delay, since the button that opened it gets the focus when its click ends.
    if (!noFocusOnOpen) enqueueIn(() => box.current?.focus(), 0);
  }, []);

  function answerBackButton() {
    onRequestClose?.();
    return { handled: onRequestClose !== undefined };
  }

  return (
    <div data-component-section="dialog-root" style={styles.root}>
      <BackButtonResponder coversPage onPressed={answerBackButton} />
      <DialogBackground open onTap={onTapBackground} aria-label={backdrop} />
      <div
        ref={box}
        data-component-name="Dialog"
        tabIndex={-1}
        style={{ ...styles.box, ...(docked && styles.docked), ...style }}
      >
        {children}
        {onTapBackground && !noCloseButton && !docked && <CloseButton onTap={onTapBackground} />}
      </div>
    </div>
  );
}

function CloseButton({ onTap }: { onTap: () => void }) {
  const { closeButton } = useTexts(texts);
  const { active, tapTargetRefHandler } = useTappable({ onTap });

  return (
    <NoStyleButton innerRef={tapTargetRefHandler} aria-label={closeButton} style={styles.closeButton}>
      <TouchArea beside="-4px" />
      <Button theme="round" forceActiveStyling={active}>
        <IconClose style={{ fontSize: "0.5em" }} />
      </Button>
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  // Needs `position: fixed` and a `z-index`, since some pages are taller than the screen and use `z-index`
  // themselves.
  root: {
    position: "fixed",
    top: 0,
    left: 0,
    width: "100%",
    height: "100%",
    zIndex: Theme.zIndexLayers.MODAL,
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
  },
  box: {
    position: "relative",
    zIndex: Theme.zIndexLayers.MODAL,
    background: "white",
    boxShadow:
      "0 16px 24px 2px rgba(0, 0, 0, 0.14), 0 6px 30px 5px rgba(0, 0, 0, 0.12), 0 8px 10px -5px rgba(0, 0, 0, 0.4)",
    outline: "none",
  },
  docked: { position: "absolute", bottom: 0, left: 0, right: 0 },
  closeButton: {
    position: "absolute",
    top: "-1.5em",
    right: "-1.5em",
    fontSize: "0.5em",
    padding: "1em",
    cursor: "pointer",
  },
});
