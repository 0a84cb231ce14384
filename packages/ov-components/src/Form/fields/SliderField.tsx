import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { RichLabel } from "ov-components/RichLabel";
import { Slider } from "ov-components/Slider";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import { type ReactNode, useId } from "react";

interface EndButton {
  label: string;
  icon?: ReactNode;
}

interface SliderFieldProps {
  min: number;
  max: number;
  step?: number;
  /** Without a value the slider shows the minimum, but the form has no value until the user moves it. */
  value?: number | null;
  label?: string;
  hasOffState?: boolean;
  /** Texts that replace some of the numbers, such as { "0": "Off" }. */
  stepValues?: Record<string, string | null>;
  display?: { postfix: string };
  /** The button beside the slider that sets the lowest value. `maxButton` sets the highest value. */
  minButton?: EndButton;
  maxButton?: EndButton;
  onChange?: (value: number) => void;
}

/** A field for a number within a range. */
export function SliderField(props: SliderFieldProps) {
  const {
    min,
    max,
    step,
    label,
    hasOffState,
    stepValues = {},
    display,
    minButton,
    maxButton,
    onChange,
  } = props;
  const { TEXT } = useColors();
  const [value, setValue] = useHeldValue(props, props.value ?? min);
  const labelId = useId();

  function change(newValue: number) {
    setValue(newValue);
    onChange?.(newValue);
  }
  function formatValue(shownValue: number) {
    const name = Object.hasOwn(stepValues, shownValue) ? stepValues[shownValue] : undefined;
    return `${name ?? shownValue}${display?.postfix ?? ""}`;
  }
  const drawButton = (button: EndButton | undefined, end: number) =>
    button && (
      <Button onTap={() => change(end)} style={styles.button}>
        <RichLabel icon={button.icon} label={button.label} />
      </Button>
    );

  return (
    <div data-component-name="SliderField" style={{ ...styles.field, color: TEXT }}>
      {label && (
        <span id={labelId} data-component-section="label">
          {label}
        </span>
      )}
      <div style={{ ...styles.row, marginTop: label ? 12 : 30 }}>
        {drawButton(minButton, min)}
        <Slider
          min={min}
          max={max}
          step={step}
          value={value}
          hasOffState={hasOffState}
          showValueAboveHandle
          formatValue={formatValue}
          aria-labelledby={label ? labelId : undefined}
          onChange={(newValue) => newValue !== value && change(newValue)}
          // Restores the value from before the drag if the user was scrolling the page instead of moving the slider.
          onDragEnd={(startValue, isAborted) => isAborted && startValue !== value && change(startValue)}
          style={styles.slider}
        />
        {drawButton(maxButton, max)}
      </div>
    </div>
  );
}

const { CONTENT } = Theme.Padding;

const styles = prefixStyles({
  field: { boxSizing: "border-box", padding: CONTENT },
  row: { ...Theme.Styles.flexLayout, width: "100%", gap: CONTENT },
  button: { ...Theme.Styles.flexFixed, fontSize: "0.75em" },
  slider: { ...Theme.Styles.flexStretch, paddingTop: 0 },
});
