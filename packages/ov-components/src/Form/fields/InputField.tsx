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
/** The minimum height of the field: one line of text, with a line height of 1.2, and the padding above and below. */
const MIN_HEIGHT = `calc(${2 * CONTENT}px + 1.2em)`;

export interface InputFieldProps {
  name: string;
  /** The type of the input element: "text", "password", "email", "number", "tel", "date" or "time". */
  type: string;
  value?: string | number;
  label?: string;
  /** Whether the label is shown beside the input instead of as the input's placeholder. */
  hasLeftLabel?: boolean;
  alignInputLeft?: boolean;
  infoIcon?: boolean;
  infoText?: string;
  error?: string;
  maxLength?: number;
  min?: number | string;
  max?: number | string;
  /** Tells password managers what to fill in, such as "current-password". */
  autoComplete?: string;
  autoFocus?: boolean;
  captureRef?: Ref<HTMLInputElement>;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
  onEnterPressed?: () => void;
  shouldScrollIntoView?: boolean;
}

/** A text input of one line with its label, error and icons. */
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: takes the focus only once
  useEffect(() => {
    if (autoFocus) input.current?.focus();
  }, []);
  useStayInView(input, props.shouldScrollIntoView);

  // Keeps the browser from submitting the form when Enter is pressed. The parent does so in `onEnterPressed`, when
  // Enter is released.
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
            // Focuses the input when the label is tapped, since `htmlFor` refers to the field's wrapper.
            // biome-ignore lint/a11y/useKeyWithClickEvents: the input itself can be focused by keyboard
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
              // Uses a fixed font for passwords, so that their dots always look the same. The placeholder uses the
              // font of the other fields.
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

/**
 * Scrolls to the input after the on-screen keyboard has opened. Android resizes the window only after the browser has
 * scrolled to the input.
 */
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
  // Places the icons over the end of the input, so that password managers and screen readers highlight both together.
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
