import { IconDeletePinpad } from "ov-components/Icons";
import { PinEntry as texts } from "ov-components/Locales/sections/orvela_mobile/PinEntry";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { simpleActiveBackgroundColor } from "ov-components/Tappable";
import type { Point } from "ov-components/utils/followPress";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { shieldFromSecondTap } from "ov-components/utils/shieldFromSecondTap";
import { TouchTap } from "ov-components/utils/touchTap";
import { type ReactNode, useLayoutEffect, useRef } from "react";

interface KeyProps {
  onTap?: (place: Point) => void;
  /** The content of the key. */
  children: ReactNode;
  /** The name of the key for screen readers, if its content isn't a text. */
  label?: string;
  disabled?: boolean;
}

/**
 * A round key that reacts immediately. `onTap` is called while the touch event is still being handled, so `onTap`
 * must not open a dialog directly.
 */
export function Key({ onTap, children, label, disabled }: KeyProps) {
  return (
    <TouchTap onTap={(place) => !disabled && onTap?.(place)}>
      {({ active, tapTargetRefHandler }) => (
        <NoStyleButton
          innerRef={tapTargetRefHandler}
          aria-label={label}
          disabled={disabled}
          style={{
            ...styles.key,
            ...(disabled && styles.disabled),
            backgroundColor: active ? simpleActiveBackgroundColor(true) : styles.key.backgroundColor,
          }}
        >
          {children}
        </NoStyleButton>
      )}
    </TouchTap>
  );
}

interface KeyboardProps {
  onDigit: (digit: string) => void;
  onBackspace: () => void;
  disabled?: boolean;
}

/** A keypad with ten digits and backspace. */
export function Keyboard({ onDigit, onBackspace, disabled }: KeyboardProps) {
  const { deleteDigit } = useTexts(texts);
  const noteTap = useShieldForNextPage();
  const drawKey = (digit: string) => (
    <Key
      key={digit}
      disabled={disabled}
      onTap={(place) => {
        noteTap(place);
        onDigit(digit);
      }}
    >
      {digit}
    </Key>
  );
  return (
    <div data-component-name="Keyboard" style={styles.keyboard}>
      {[..."123456789"].map(drawKey)}
      <span />
      {drawKey("0")}
      <Key label={deleteDigit} disabled={disabled} onTap={onBackspace}>
        <IconDeletePinpad />
      </Key>
    </div>
  );
}

/** In milliseconds. The next page is only protected from a second tap if it opens this soon after a tap on a key. */
const LONGEST_WAIT = 1000;

/**
 * When the last digit of a PIN opens the next page, ignores a second tap at the same place. Users who aren't sure
 * whether the digit was entered tap again, and could press a button of the next page, such as one that opens a gate.
 */
function useShieldForNextPage() {
  const latest = useRef<{ place: Point; time: number }>(undefined);
  useLayoutEffect(
    () => () => {
      const { place, time = 0 } = latest.current ?? {};
      if (place && performance.now() - time < LONGEST_WAIT) shieldFromSecondTap(place);
    },
    [],
  );
  return (place: Point) => {
    latest.current = { place, time: performance.now() };
  };
}

// Small enough for four rows of keys below the logo on a small phone, and beside the logo on a low screen.
const KEY_SIZE = "min(3.5rem, max(48px, 25vh - 5.25rem), 11vh)";

const styles = prefixStyles({
  keyboard: {
    display: "grid",
    gridTemplateColumns: `repeat(3, ${KEY_SIZE})`,
    justifyContent: "center",
    gap: "min(0.75rem, 2vh) min(1.5rem, 3.5vh)",
  },
  key: {
    width: KEY_SIZE,
    height: KEY_SIZE,
    borderRadius: "50%",
    fontSize: "1.4em",
    textAlign: "center",
    backgroundColor: "rgba(255, 255, 255, 0.6)",
    boxShadow: "inset 0 0 0 1px currentColor",
    touchAction: "manipulation",
  },
  disabled: { opacity: 0.4 },
});
