import { IconDigit, IconEmptyDigit } from "ov-components/Icons";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface DigitsProps {
  /** The number of characters in the complete code. */
  length: number;
  /** The entered characters, which may include letters. */
  value: string;
  /** Shows dots instead of the entered characters. */
  password?: boolean;
}

/** Shows a slot for each character of a code. */
export function Digits({ length, value, password = false }: DigitsProps) {
  const slot = { ...styles.slot, width: length > 8 ? "1em" : "1.5em" };
  return (
    <div data-component-name="Digits" style={styles.row}>
      {Array.from({ length }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the slots are only identified by their position
        <span key={index} style={slot}>
          {drawSlot(value[index], password)}
        </span>
      ))}
    </div>
  );
}

function drawSlot(character: string | undefined, isHidden: boolean) {
  if (character === undefined) return <IconEmptyDigit size="0.75em" />;
  return isHidden ? <IconDigit size="0.75em" /> : character;
}

const styles = prefixStyles({
  row: { display: "flex", justifyContent: "center", maxWidth: "100%", fontSize: "1.25em", lineHeight: 1.5 },
  // The slots for the digits can shrink, since twelve of them are too wide for a phone with large letters.
  slot: { flex: "0 1 auto", minWidth: 0, textAlign: "center" },
});
