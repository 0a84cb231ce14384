import { useColors } from "ov-components/ColorsProvider";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface RichLabelProps {
  icon?: ReactNode;
  label?: ReactNode;
  description?: ReactNode;
  style?: StylesObject;
  iconStyle?: StylesObject;
  textWrapperStyle?: StylesObject;
}

/** A label with an icon, a text and a smaller description below. */
export function RichLabel(props: RichLabelProps) {
  const { icon, label, description, style, iconStyle, textWrapperStyle } = props;
  const colors = useColors();

  return (
    <div data-component-name="RichLabel" style={{ ...Theme.Styles.flexLayout, ...style }}>
      {icon && (
        <div data-component-section="icon" style={{ ...styles.icon, ...iconStyle }}>
          {icon}
        </div>
      )}
      <div style={{ ...styles.texts, ...textWrapperStyle }}>
        <div data-component-section="label" style={styles.label}>
          {label}
        </div>
        <div data-component-section="description" style={{ color: colors.TEXT_SECONDARY, fontSize: "0.8em" }}>
          {description}
        </div>
      </div>
    </div>
  );
}

const styles = prefixStyles({
  icon: { ...Theme.Styles.flexFixed, fontSize: "1.5em", lineHeight: 0, marginRight: "0.25em" },
  texts: { ...Theme.Styles.flexStretch, minWidth: 0, lineHeight: "normal" },
  label: { overflow: "hidden", textOverflow: "ellipsis" },
});
