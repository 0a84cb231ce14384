import { IconPencil } from "ov-components/Icons";
import { EditableText as texts } from "ov-components/Locales/sections/ov_components/EditableText";
import { useTexts } from "ov-components/Locales/useTexts";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { type KeyboardEvent, useEffect, useRef, useState } from "react";

interface EditableTextProps {
  value: string;
  disabled?: boolean;
  /** The width of the input in characters, while the text is edited. */
  inputSize?: number;
  /** The maximum width of the text while it isn't edited. */
  maxWidth?: number | string;
  maxTextLength?: number;
  onChange?: (text: string) => void;
  onEditStart?: () => void;
  /** Called when an edit ends, even if it was cancelled. The new text was already passed to `onChange`. */
  onEditEnd?: () => void;
  /** Called when Escape ends the edit. The parent must restore the old text. */
  onEditCancel?: () => void;
}

/** One line of text that turns into an input when tapped. */
export function EditableText(props: EditableTextProps) {
  const { value, disabled = false, inputSize = 16, maxWidth = 200, maxTextLength = 32, onChange } = props;
  const { name } = useTexts(texts);
  const [isEditing, setIsEditing] = useState(false);
  const isInputShown = isEditing && !disabled;
  const input = useRef<HTMLInputElement>(null);
  const latestProps = useLatest(props);
  const { tapTargetRefHandler } = useTappable({ onTap: () => setIsEditing(true) });

  useEffect(() => {
    if (!isInputShown) return;
    input.current?.focus();
    input.current?.select();
    leaveDrawingToEffect(() => latestProps.current.onEditStart?.());
    return () => leaveDrawingToEffect(() => latestProps.current.onEditEnd?.());
  }, [isInputShown, latestProps]);

  function endOnEnter({ keyCode }: KeyboardEvent) {
    // Ignores an Enter that only accepts a word from the keyboard's suggestions, for which the `keyCode` is 229.
    if (keyCode === 13) setIsEditing(false);
  }

  function cancelOnEscape(event: KeyboardEvent) {
    if (event.key !== "Escape") return;
    // Ends only the edit. The Escape key would otherwise also lead back to the previous page.
    event.stopPropagation();
    props.onEditCancel?.();
    setIsEditing(false);
  }

  return (
    <div data-component-name="EditableText" style={Theme.Styles.flexLayout}>
      {isInputShown ? (
        <input
          ref={input}
          type="text"
          aria-label={name}
          size={inputSize}
          value={value}
          maxLength={maxTextLength}
          autoComplete="off"
          autoCorrect="off"
          autoCapitalize="off"
          spellCheck={false}
          style={styles.input}
          onKeyDown={endOnEnter}
          onKeyUp={cancelOnEscape}
          onBlur={() => setIsEditing(false)}
          // Shortens the text here too, since `maxLength` doesn't limit pasted text, nor the input of some keyboards.
          onChange={({ target }) => onChange?.(target.value.slice(0, maxTextLength))}
        />
      ) : (
        <div
          data-component-section="tap-to-edit"
          {...(!disabled && { role: "button", tabIndex: 0, ref: tapTargetRefHandler })}
          style={{ ...styles.label, maxWidth }}
        >
          {value}
          {!disabled && <IconPencil style={styles.pencil} />}
        </div>
      )}
    </div>
  );
}

const styles = prefixStyles({
  label: {
    ...Theme.Styles.textEllipsis,
    position: "relative",
    minWidth: 24,
    padding: "4px 1.2em 4px 4px",
    // Makes the text high enough to be tapped with a finger.
    lineHeight: "36px",
    // Draws the focus outline inside the element, since a title bar would cut off an outline around the element.
    outlineOffset: -2,
  },
  pencil: { position: "absolute", top: 0, right: 0, bottom: 0, margin: "auto 0" },
  input: {
    boxSizing: "border-box",
    width: "100%",
    maxWidth: "20em",
    height: 36,
    padding: "4px 4px 2px",
    font: "inherit",
    color: "inherit",
    background: "none",
    border: 0,
    borderRadius: 0,
    borderBottom: "2px solid",
    outline: "none",
  },
});
