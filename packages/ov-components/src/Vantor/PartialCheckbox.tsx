import { useColors } from "ov-components/ColorsProvider";
import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";

const ANIMATION_LENGTH = 250;
const STYLE_ID = "ov-components_PartialCheckboxAnimation";

GlobalStyleSheet.preload(
  STYLE_ID,
  `@keyframes ${STYLE_ID}_shrink-bounce {
    0% { transform: scale(1); }
    33% { transform: scale(0.85); }
    100% { transform: scale(1); }
  }
  @keyframes ${STYLE_ID}_checkbox-check {
    0% { width: 0; height: 0; border-bottom: 3px solid white; transform: translate(0, 0); }
    100% { width: 0.5em; height: 0.5em; border-bottom: 3px solid white; transform: translate(-0.25em, -0.6em); }
  }`,
);

interface PartialCheckboxProps {
  checked: boolean;
  style?: StylesObject;
}

/** Marks a group of which some members are chosen: a filled box with a bar in place of the tick. */
export function PartialCheckbox({ checked, style }: PartialCheckboxProps) {
  const { PRIMARY } = useColors();
  return (
    <div
      data-component-name="PartialCheckbox"
      data-component-prop-checked={checked}
      style={{ ...styles.box, ...(checked && { ...styles.filled, borderColor: PRIMARY }), ...style }}
    >
      {checked && <div style={styles.bar} />}
    </div>
  );
}

const styles = prefixStyles({
  box: {
    position: "relative",
    boxSizing: "border-box",
    width: "1em",
    height: "1em",
    fontSize: "24px",
    borderWidth: 2,
    borderStyle: "solid",
    borderColor: "currentColor",
    borderRadius: 2,
    transition: `all ${ANIMATION_LENGTH}ms ease-out`,
  },
  // The border fills the whole box.
  filled: {
    borderWidth: "0.5em",
    animation: `${STYLE_ID}_shrink-bounce ${ANIMATION_LENGTH}ms ease-out`,
  },
  bar: {
    position: "absolute",
    boxSizing: "content-box",
    transformOrigin: "bottom left",
    // Some web views only animate a border that has a width to begin with.
    borderBottom: "0px solid white",
    borderRight: "0px solid white",
    animation: `${STYLE_ID}_checkbox-check ${ANIMATION_LENGTH}ms ease-out 100ms forwards`,
  },
});
