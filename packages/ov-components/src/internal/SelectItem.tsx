import { useColors } from "ov-components/ColorsProvider";
import { InfoIcon } from "ov-components/Form/fields/FormFieldIcons/InfoIcon";
import { addColon } from "ov-components/Locales/addColon";
import { NoStyleButton } from "ov-components/NoStyleButton";
import type { Option, valueType } from "ov-components/Select/SelectDialog";
import { SelectWithoutTappable } from "ov-components/Select/SelectWithoutTappable";
import { Theme } from "ov-components/Theme";
import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";

export interface SelectItemProps {
  label: string;
  options: Option[];
  value?: valueType;
  /**
   * Called with the value that the user has chosen. The row shows this value only after the parent has passed it back.
   */
  onChange: (value: valueType) => void;
  /** Whether the label is shown in place of the value until the user has chosen a value. */
  placeholder?: boolean;
  infoIcon?: boolean;
  infoText?: string;
  /** Whether to use the look of the commercial edition, which gives the value more space. */
  isVantor?: boolean;
  "aria-describedby"?: string;
}

/** A row in which one of several values is chosen. */
export function SelectItem(props: SelectItemProps) {
  const { label, options, value, onChange, placeholder, infoIcon, infoText, isVantor } = props;
  const { TEXT } = useColors();
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen((wasOpen) => !wasOpen);

  return (
    <div data-component-name="SelectItem" style={Theme.Styles.flexLayout}>
      <NoStyleButton
        onTap={toggle}
        title={placeholder ? label : undefined}
        aria-describedby={props["aria-describedby"]}
        style={styles.button}
      >
        <div style={styles.row}>
          {!placeholder && (
            // biome-ignore lint/a11y/useAriaPropsSupportedByRole: separates label and value for screen readers
            <div
              aria-label={addColon(label)}
              style={{ ...styles.label, ...(isVantor && styles.narrowLabel), color: TEXT }}
            >
              {label}
            </div>
          )}
          <div style={styles.value}>
            <SelectWithoutTappable
              placeholder={placeholder ? label : undefined}
              options={options}
              value={value}
              open={isOpen}
              onOptionTapped={(option) => {
                onChange(option.value);
                toggle();
              }}
              onBackgroundTapped={toggle}
              onRequestClose={toggle}
              style={{ ...styles.select, textAlign: placeholder ? "left" : "right" }}
            />
          </div>
        </div>
        <TouchArea beside="-8px 0" />
      </NoStyleButton>
      {infoIcon && (
        <div style={styles.info}>
          <InfoIcon dialogText={infoText} />
        </div>
      )}
    </div>
  );
}

const styles = prefixStyles({
  button: {
    ...Theme.Styles.flexStretch,
    position: "relative",
    display: "block",
    minWidth: 0,
    textAlign: "left",
  },
  // Wraps the value to a second line if it doesn't fit next to the label.
  row: { ...Theme.Styles.flexLayout, flexWrap: "wrap" },
  // Makes the label as wide as its text, so that a long value gets the rest of the row.
  label: { flex: "1 0 auto", maxWidth: "66%", marginRight: "0.75em" },
  narrowLabel: { flex: "1 0 33%", maxWidth: "none" },
  value: { ...Theme.Styles.flexShrink, marginLeft: "auto" },
  select: { fontSize: "0.8em", textTransform: "uppercase" },
  info: { ...Theme.Styles.flexFixed, marginLeft: "0.25em" },
});
