import { IconDropDownArrow } from "ov-components/Icons";
import { Select as texts } from "ov-components/Locales/sections/ov_components/Select";
import { useTexts } from "ov-components/Locales/useTexts";
import { type Option, SelectDialog, type valueType } from "ov-components/Select/SelectDialog";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";

interface SelectWithoutTappableProps {
  /** Shown while nothing is chosen. The placeholder is also the first option, with the value "_default". */
  placeholder?: string;
  options?: Option[];
  value?: valueType;
  onOptionTapped?: (option: Option) => void;
  onBackgroundTapped?: () => void;
  onRequestClose?: () => void;
  open: boolean;
  labelStyle?: StylesObject;
  style?: StylesObject;
}

/**
 * Shows the chosen option with an arrow, and the dialog to choose another. The parent handles the tap that opens the
 * dialog.
 */
export function SelectWithoutTappable(props: SelectWithoutTappableProps) {
  const { placeholder, options = [], value, labelStyle, style, ...dialogProps } = props;
  const { selectAValue } = useTexts(texts);
  const chosen = options.find((option) => option.value === value);
  const placeholderOption = { id: "_default", value: "_default", label: placeholder };

  return (
    <div data-component-name="Select" style={{ ...styles.select, ...style }}>
      <div style={styles.line}>
        <div
          className="value"
          style={{
            ...styles.text,
            ...(chosen?.isVantor && chosen.label && styles.textWithSubtitle),
            ...labelStyle,
          }}
        >
          {chosen ? chosen.label : placeholder || selectAValue}
        </div>
        <IconDropDownArrow style={styles.arrow} />
      </div>
      <SelectDialog
        {...dialogProps}
        value={value}
        options={placeholder ? [placeholderOption, ...options] : options}
      />
    </div>
  );
}

const styles = prefixStyles({
  select: { display: "inline-block", maxWidth: "100%" },
  line: { ...Theme.Styles.flexLayout, minWidth: "3em" },
  text: { ...Theme.Styles.flexShrink, flexGrow: 1, minWidth: 0, padding: "0.4em 0", lineHeight: "1.2em" },
  textWithSubtitle: { padding: 0, textAlign: "right" },
  arrow: { ...Theme.Styles.flexFixed, fontSize: "1.35em", marginLeft: "0.25em" },
});
