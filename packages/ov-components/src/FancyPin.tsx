import { useColors } from "ov-components/ColorsProvider";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ClipboardEvent, type InputEvent, type KeyboardEvent, useRef } from "react";

interface FancyPinProps {
  totalInputs: number;
  /** Tells rows of the same page apart. */
  name: string;
  /** What the code is for. Read out with the position of each box. */
  label: string;
  /** One character for each box, to begin with. */
  values?: readonly string[];
  /** Gets what stands in the row, without gaps. */
  onChange: (code: string) => void;
}

/** A short code in boxes of one character. What is typed moves on to the next box, what is erased moves back. */
export function FancyPin({ totalInputs, name, label, values = [], onChange }: FancyPinProps) {
  const { TEXT, PRIMARY } = useColors();
  const row = useRef<HTMLDivElement>(null);
  const getBoxes = () => [...(row.current?.querySelectorAll("input") ?? [])];
  // The boxes are the only ones to know the code, so what is reported is always what is seen.
  const report = () => onChange(getBoxes().reduce((code, box) => code + box.value, ""));

  // Keys overlap when somebody types fast: the focus moves with the character, before the next one arrives.
  function takeInput({ currentTarget: box, nativeEvent }: InputEvent<HTMLInputElement>, index: number) {
    report();
    const isErased = nativeEvent.inputType?.startsWith("deleteContent");
    if (box.value) select(getBoxes()[index + 1]);
    else if (isErased) select(getBoxes()[index - 1]);
  }

  function moveBackWhereNothingIsErased(event: KeyboardEvent<HTMLInputElement>, index: number) {
    const { value, selectionStart, selectionEnd } = event.currentTarget;
    const hasNothingToErase =
      (event.key === "Backspace" && selectionEnd === 0) ||
      (event.key === "Delete" && selectionStart === value.length);
    if (!hasNothingToErase) return;
    // Else the key would erase in the box that it leads to.
    event.preventDefault();
    select(getBoxes()[index - 1]);
  }

  /** A whole code replaces the row, wherever it is pasted. */
  function paste(event: ClipboardEvent<HTMLInputElement>, index: number) {
    event.preventDefault();
    const characters = [...event.clipboardData.getData("text").replace(/\s/g, "")];
    const boxes = getBoxes().slice(characters.length < totalInputs ? index : 0);
    const filled = boxes.slice(0, characters.length);
    for (const [i, box] of filled.entries()) box.value = characters[i];
    report();
    select(boxes[filled.length] ?? filled.at(-1));
  }

  return (
    <div ref={row} data-component-name="FancyPin" style={styles.row}>
      {Array.from({ length: totalInputs }, (_, index) => (
        <input
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its position
          key={index}
          id={`${name}-${index}`}
          data-id={index}
          name={name}
          aria-label={`${label} ${index + 1}`}
          type="tel"
          maxLength={1}
          pattern="[0-9]*"
          defaultValue={values[index]}
          autoComplete="off"
          autoCorrect="off"
          autoCapitalize="off"
          spellCheck={false}
          onMouseDown={({ currentTarget }) => unselect(currentTarget)}
          onClick={({ currentTarget }) => select(currentTarget)}
          onInput={(event) => takeInput(event, index)}
          onKeyDown={(event) => moveBackWhereNothingIsErased(event, index)}
          onPaste={(event) => paste(event, index)}
          style={{ ...styles.box, color: TEXT, borderBottomColor: TEXT, outlineColor: PRIMARY }}
        />
      ))}
    </div>
  );
}

/** What is typed next replaces the character. `select` alone does nothing on iOS. */
function select(box: HTMLInputElement | undefined) {
  box?.focus();
  box?.setSelectionRange(0, box.value.length);
}

/** After a click on selected text the browser takes the selection away, and a full box takes no character. */
const unselect = (box: HTMLInputElement) => box.setSelectionRange(box.value.length, box.value.length);

const styles = prefixStyles({
  row: { display: "flex", gap: "0.75em", padding: "0.5em" },
  box: {
    flex: "1 1 0",
    // Else the width of an empty input would count.
    minWidth: 0,
    boxSizing: "border-box",
    padding: "0.25em 0",
    border: "none",
    borderBottom: "2px solid",
    borderRadius: 0,
    background: "none",
    fontFamily: "inherit",
    fontSize: "1.5em",
    textAlign: "center",
  },
});
