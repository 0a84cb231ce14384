import { LockScreenBrandLogo } from "orvela_mobile/components/BrandLogo/LockScreenBrandLogo";
import { Button } from "ov-components/Button";
import { PinEntry as texts } from "ov-components/Locales/sections/orvela_mobile/PinEntry";
import { useTexts } from "ov-components/Locales/useTexts";
import { bottomBarRef } from "ov-components/utils/bottomBar";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type Ref, useImperativeHandle } from "react";
import { Keyboard } from "./Keyboard";
import { PinLengthChoice } from "./PinLengthChoice";
import { Digits } from "./Prompt";
import { usePinValue } from "./usePinValue";

export interface PinEntryHandle {
  /** Clears the entered digits without calling `onChangeValue`. */
  reset: () => void;
}

interface VantorPinEntryWrapperProps {
  ref?: Ref<PinEntryHandle>;
  prompt: string;
  /** The number of digits that the user has to enter. */
  length: number;
  /** Called after every change with all entered digits. */
  onChangeValue?: (value: string) => void;
  /** Called shortly after the last digit was entered. */
  onDone?: (value: string) => void;
  /** Shows dots instead of the entered digits. */
  password?: boolean;
  /** Disables the keys, but not the button for a forgotten PIN. */
  disabled?: boolean;
  showForgotPin?: boolean;
  onForgotPin?: () => void;
  canChangeLength?: boolean;
  lengthChoices?: readonly number[];
  onNewLengthRequested?: (length: number) => void;
  showEULA?: boolean;
}

/** The page content for entering an activation code or a PIN. */
export function VantorPinEntryWrapper(props: VantorPinEntryWrapperProps) {
  const { ref, prompt, length, password, disabled, canChangeLength, lengthChoices } = props;
  const { showForgotPin, onForgotPin, onNewLengthRequested, showEULA } = props;
  const { forgotPin, licence } = useTexts(texts);
  const { value, addDigit, removeDigit, reset } = usePinValue(props);
  useImperativeHandle(ref, () => ({ reset }), [reset]);

  function chooseLength(newLength: number) {
    reset();
    onNewLengthRequested?.(newLength);
  }

  return (
    <div data-component-name="VantorPinEntryWrapper" style={styles.pad}>
      <div style={styles.half}>
        <LockScreenBrandLogo />
        {/* Toasts appear above this element, so that they don't cover the digits and keys. */}
        <div ref={bottomBarRef} role="status" style={styles.prompt}>
          {prompt}
        </div>
        <Digits length={length} value={value} password={password} />
        {lengthChoices && (
          // Makes the choice of the PIN's length invisible instead of removing it, so that the keys don't move.
          <div style={{ visibility: canChangeLength ? "visible" : "hidden" }}>
            <PinLengthChoice length={length} choices={lengthChoices} onChosen={chooseLength} />
          </div>
        )}
      </div>
      <div style={styles.half}>
        <Keyboard disabled={disabled} onDigit={addDigit} onBackspace={removeDigit} />
      </div>
      {showForgotPin && (
        <Button theme="minimal" onTap={onForgotPin ?? (() => {})}>
          {forgotPin}
        </Button>
      )}
      {showEULA && <small style={styles.licence}>{licence}</small>}
    </div>
  );
}

const GAP = "min(1em, 2vh)";

const styles = prefixStyles({
  pad: {
    display: "flex",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: GAP,
    padding: `${GAP} 0`,
  },
  half: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    gap: GAP,
    // The huge factor places the keypad below the logo and the entered digits. On screens lower than 480 px, the two
    // parts are side by side.
    flex: "1 1 max(0px, (100vh - 480px) * 999)",
    maxWidth: "100%",
  },
  prompt: { alignSelf: "stretch", textAlign: "center" },
  licence: { flexBasis: "100%", fontSize: "0.7em", textAlign: "center" },
});
