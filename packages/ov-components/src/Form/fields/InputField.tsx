import { useColors } from "ov-components/ColorsProvider";
import { InfoIcon } from "ov-components/Form/fields/FormFieldIcons/InfoIcon";
import { RevealPasswordIcon } from "ov-components/Form/fields/FormFieldIcons/RevealPasswordIcon";
import { FormError } from "ov-components/FormError";
import { IconPencil } from "ov-components/Icons";
import { Divider } from "ov-components/ItemList";
import { Theme } from "ov-components/Theme";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { type ChangeEvent, type KeyboardEvent, type Ref, useEffect, useId, useRef, useState } from "react";

export const FORM_FIELD_HEIGHT = "48px";

const { CONTENT } = Theme.Padding;
const ICON_WIDTH = 25;
/** Of one line and its space, with the line height of 1.2 that the label has too. */
const MIN_HEIGHT = `calc(${2 * CONTENT}px + 1.2em)`;

export interface InputFieldProps {
  name: string;
  /** Of the input element: "text", "password", "email", "number", "tel", "date", "time". */
  type: string;
  value?: string | number;
  label?: string;
  /** Puts the label beside the input and not into it. */
  hasLeftLabel?: boolean;
  alignInputLeft?: boolean;
  infoIcon?: boolean;
  infoText?: string;
  error?: string;
  maxLength?: number;
  min?: number | string;
  max?: number | string;
  /** What password managers may fill in. */
  autoComplete?: string;
  autoFocus?: boolean;
  captureRef?: Ref<HTMLInputElement>;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
  onEnterPressed?: () => void;
  shouldScrollIntoView?: boolean;
}

/** One line of text input with its label, its error and its icons. */
export function InputField(props: InputFieldProps) {
  const { name, type, value = "", label, hasLeftLabel = false, alignInputLeft = false, error } = props;
  const { infoIcon = false, infoText, captureRef, onEnterPressed, autoFocus = false } = props;
  const { TEXT, PRIMARY } = useColors();
  const input = useRef<HTMLInputElement>(null);
  const ref = useMergedRefs(input, captureRef);
  const errorId = useId();
  const [shownType, setShownType] = useState(type);
  const isPassword = type === "password";
  const iconCount = [infoIcon, isPassword, hasLeftLabel].filter(Boolean).length;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the focus is taken once
  useEffect(() => {
    if (autoFocus) input.current?.focus();
  }, []);
  useStayInView(input, props.shouldScrollIntoView);

  // The release counts. A press that submitted the form as well would send it twice.
  function holdNativeSubmit(event: KeyboardEvent) {
    if (event.key === "Enter" && onEnterPressed) event.preventDefault();
  }
  function finishOnEnter({ key }: KeyboardEvent) {
    if (key !== "Enter") return;
    input.current?.blur();
    onEnterPressed?.();
  }

  return (
    <div style={{ ...styles.field, color: TEXT }}>
      <FormError error={error} textId={errorId}>
        <div style={styles.row}>
          {hasLeftLabel && (
            // The element with this id is the field's wrapper, so a tap wouldn't reach the input by itself.
            // biome-ignore lint/a11y/useKeyWithClickEvents: the input itself takes the keys
            <label htmlFor={name} onClick={() => input.current?.focus()} style={styles.leftLabel}>
              {label}
            </label>
          )}
          <input
            ref={ref}
            type={shownType}
            name={name}
            value={value}
            placeholder={hasLeftLabel ? undefined : label}
            aria-label={label}
            aria-invalid={Boolean(error)}
            aria-describedby={error ? errorId : undefined}
            autoComplete={props.autoComplete ?? "off"}
            autoCorrect="off"
            autoCapitalize="off"
            spellCheck={false}
            maxLength={props.maxLength}
            min={props.min}
            max={props.max}
            pattern={shownType === "number" ? "[0-9]*" : undefined}
            onChange={props.onChange ?? ignoreTyping}
            onKeyDown={holdNativeSubmit}
            onKeyUp={finishOnEnter}
            style={{
              ...styles.input,
              outlineColor: PRIMARY,
              // The dots look alike everywhere, the placeholder like those of other fields.
              fontFamily: shownType === "password" && value !== "" ? "sans-serif" : "inherit",
              paddingRight: CONTENT + iconCount * ICON_WIDTH,
              textAlign: hasLeftLabel && !alignInputLeft ? "right" : undefined,
            }}
          />
        </div>
        {iconCount > 0 && (
          <div style={{ ...styles.icons, pointerEvents: infoIcon || isPassword ? undefined : "none" }}>
            {hasLeftLabel && <IconPencil />}
            {(isPassword || infoIcon) && <div style={styles.spacer} />}
            {isPassword && (
              <RevealPasswordIcon
                type={shownType}
                onTap={() => setShownType(shownType === "password" ? "text" : "password")}
              />
            )}
            {isPassword && infoIcon && <div style={styles.spacer} />}
            {infoIcon && <InfoIcon dialogText={infoText} />}
          </div>
        )}
        <Divider />
      </FormError>
    </div>
  );
}

function ignoreTyping() {}

/** Android shrinks the window only when the keyboard is up, too late for the browser's own scrolling. */
function useStayInView(input: { readonly current: HTMLInputElement | null }, isWanted = false) {
  useEffect(() => {
    if (!isWanted) return;
    const stayInView = () =>
      enqueueIn(() => {
        if (input.current && input.current === document.activeElement) {
          input.current.scrollIntoView({ block: "center" });
        }
      }, 0);
    window.addEventListener("resize", stayInView);
    return () => window.removeEventListener("resize", stayInView);
  }, [input, isWanted]);
}

const styles = prefixStyles({
  field: { position: "relative", backgroundColor: "white" },
  row: { display: "flex", flexWrap: "wrap", alignItems: "stretch", backgroundColor: "white" },
  leftLabel: {
    ...Theme.Styles.flexFixed,
    boxSizing: "border-box",
    display: "flex",
    alignItems: "center",
    maxWidth: "100%",
    lineHeight: 1.2,
    padding: `${CONTENT}px 0 ${CONTENT}px ${CONTENT}px`,
  },
  input: {
    appearance: "none",
    boxSizing: "border-box",
    flex: "1 1 10em",
    width: "100%",
    minWidth: "min(12em, 100%)",
    height: FORM_FIELD_HEIGHT,
    minHeight: MIN_HEIGHT,
    margin: 0,
    paddingTop: 0,
    paddingBottom: 0,
    paddingLeft: CONTENT,
    border: "none",
    borderRadius: 0,
    backgroundColor: "white",
    color: "inherit",
    fontSize: "1em",
    fontWeight: "inherit",
    textOverflow: "ellipsis",
    outlineOffset: -2,
  },
  // Over the input, so that the icons lie inside what a password manager tints and a screen reader frames.
  icons: {
    position: "absolute",
    right: 0,
    bottom: 1,
    display: "flex",
    alignItems: "center",
    height: FORM_FIELD_HEIGHT,
    minHeight: MIN_HEIGHT,
    paddingRight: CONTENT,
  },
  spacer: { width: 10 },
});
