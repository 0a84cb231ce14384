import { useColors } from "ov-components/ColorsProvider";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ClipboardEvent, type InputEvent, type KeyboardEvent, useRef } from "react";

interface FancyPinProps {
  totalInputs: number;
  /** The ids of the input's boxes begin with this name, which must be unique on the page. */
  name: string;
  /** Screen readers read out this text for each box, followed by the number of the box. */
  label: string;
  /** The characters that the boxes contain at first, one for each box. */
  values?: readonly string[];
  /** Called after each change with the characters of all boxes. Empty boxes are skipped. */
  onChange: (code: string) => void;
}

/**
 * An input for a short code, with a box for each character. Typing moves the focus to the next box, deleting to the
 * previous one.
 */
export function FancyPin({ totalInputs, name, label, values = [], onChange }: FancyPinProps) {
  const { TEXT, PRIMARY } = useColors();
  const row = useRef<HTMLDivElement>(null);
  const getBoxes = () => [...(row.current?.querySelectorAll("input") ?? [])];
  // Reads the inputs instead of a state, so that the reported code is always the visible one.
  const report = () => onChange(getBoxes().reduce((code, box) => code + box.value, ""));

  // Moves the focus in the `input` event. With `keyup`, the next character of a fast typist would end up in the same
  // box.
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
    // Keeps the Backspace or Delete key from also erasing the character of the previous box, which gets the focus.
    event.preventDefault();
    select(getBoxes()[index - 1]);
  }

  /** Pastes characters from this box on. A complete code replaces all characters, in whatever box it is pasted. */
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
          // biome-ignore lint/suspicious/noArrayIndexKey: the boxes are only identified by their position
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

/** Focuses a box and selects its character, so that typing replaces it. `input.select()` doesn't work on iOS. */
function select(box: HTMLInputElement | undefined) {
  box?.focus();
  box?.setSelectionRange(0, box.value.length);
}

/**
 * Called when a box is pressed, before the click selects the box's character. If the character were already selected,
 * the browser would remove the selection after the click, and the full box would then ignore typing.
 */
const unselect = (box: HTMLInputElement) => box.setSelectionRange(box.value.length, box.value.length);

const styles = prefixStyles({
  row: { display: "flex", gap: "0.75em", padding: "0.5em" },
  box: {
    flex: "1 1 0",
    // Allows the boxes to be narrower than an input's default width.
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
