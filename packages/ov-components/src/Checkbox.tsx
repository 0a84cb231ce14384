import { useColors } from "ov-components/ColorsProvider";
import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ComponentPropsWithoutRef } from "react";

const ANIMATION_LENGTH = 250;
const STYLE_ID = "ov-components_CheckboxAnimation";

GlobalStyleSheet.preload(
  STYLE_ID,
  `@keyframes ${STYLE_ID}_shrink-bounce {
    0% { transform: scale(1); }
    33% { transform: scale(0.85); }
    100% { transform: scale(1); }
  }
  @keyframes ${STYLE_ID}_checkbox-check {
    0% {
      width: 0;
      height: 0;
      border-bottom: 2px solid white;
      transform: translate(-0.3em, 0) rotate(45deg);
    }
    33% {
      width: 0.2em;
      height: 0;
      border-bottom: 2px solid white;
      border-right: 2px solid white;
      transform: translate(-0.3em, -0.1em) rotate(45deg);
    }
    100% {
      width: 0.2em;
      height: 0.5em;
      border-bottom: 2px solid white;
      border-right: 2px solid white;
      transform: translate(-0.3em, -0.6em) rotate(45deg);
    }
  }
  @keyframes ${STYLE_ID}_indeterminate-check {
    0% { transform: scale(0); }
    100% { transform: scale(1); }
  }`,
);

interface CheckboxProps extends Omit<ComponentPropsWithoutRef<"div">, "style"> {
  checked?: boolean;
  /** Whether only some of the items are chosen that the checkbox stands for. `checked` must be true too. */
  indeterminate?: boolean;
  disabled?: boolean;
  /** Called for a tap. The parent then has to change `checked`. */
  onTap?: () => void;
  style?: StylesObject;
}

export function Checkbox(props: CheckboxProps) {
  const { checked = false, indeterminate = false, disabled = false, onTap, style, ...attributes } = props;
  const colors = useColors();
  const { tapTargetRefHandler } = useTappable({ onTap: disabled ? undefined : onTap });
  const fill = disabled ? colors.TEXT_DISABLED : colors.PRIMARY;
  const outline = disabled ? colors.TEXT_DISABLED : "currentColor";

  return (
    // biome-ignore lint/a11y/useSemanticElements: a native box can't be drawn like this in every web view
    <div
      data-component-name="Checkbox"
      data-component-prop-checked={checked}
      data-component-prop-indeterminate={indeterminate}
      role="checkbox"
      aria-checked={checked && indeterminate ? "mixed" : checked}
      aria-disabled={disabled}
      tabIndex={0}
      {...attributes}
      ref={tapTargetRefHandler}
      style={{ ...styles.box, ...(checked && styles.bounce), ...style }}
    >
      {onTap && <TouchArea beside="-6px" />}
      <div style={{ ...styles.border, border: checked ? `0.5em solid ${fill}` : `2px solid ${outline}` }}>
        {checked && !indeterminate && <div data-component-section="checkmark" style={styles.tick} />}
      </div>
      {checked && indeterminate && (
        <div style={styles.center}>
          <div data-component-section="indeterminate-mark" style={styles.bar} />
        </div>
      )}
    </div>
  );
}

const drawMark = (keyframes: string) =>
  `${STYLE_ID}_${keyframes} ${ANIMATION_LENGTH}ms ease-out ${ANIMATION_LENGTH / 2}ms forwards`;

const styles = prefixStyles({
  box: { position: "relative", fontSize: "24px", width: "1em", height: "1em" },
  bounce: { animation: `${STYLE_ID}_shrink-bounce ${ANIMATION_LENGTH}ms ease-out` },
  border: {
    ...Theme.Styles.cover,
    borderRadius: "2px",
    transition: `all ${ANIMATION_LENGTH}ms ease-out`,
  },
  tick: {
    position: "absolute",
    boxSizing: "content-box",
    transformOrigin: "bottom left",
    borderBottom: "0px solid white",
    borderRight: "0px solid white",
    animation: drawMark("checkbox-check"),
  },
  center: {
    ...Theme.Styles.cover,
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
  },
  bar: {
    width: "0.5em",
    height: "0.25em",
    borderRadius: "2px",
    backgroundColor: "white",
    transform: "scale(0)",
    animation: drawMark("indeterminate-check"),
  },
});
