import { Checkbox } from "ov-components/Checkbox";
import { useColors } from "ov-components/ColorsProvider";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { ServerHtml } from "ov-components/ServerHtml";
import { useTappable } from "ov-components/Tappable";
import { Toggle } from "ov-components/Toggle";
import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { readHtmlText } from "ov-components/utils/readHtmlText";

export interface BooleanItemProps {
  value?: boolean;
  label: string;
  labelPositionRight?: boolean;
  /** Whether the label is HTML with links. In this case only the control can be tapped, not the whole row. */
  labelHasLink?: boolean;
  labelStyle?: StylesObject;
  appearance?: "toggle" | "checkbox";
  /**
   * Called with the value that the user has chosen. The row shows this value only after the parent has passed it back.
   */
  onChange?: (value: boolean) => void;
  "aria-describedby"?: string;
}

/** A row that is on or off. */
export function BooleanItem(props: BooleanItemProps) {
  const { value = false, label, labelPositionRight, labelHasLink, labelStyle, appearance, onChange } = props;
  const { TEXT } = useColors();
  const flip = () => onChange?.(!value);
  const { tapTargetRefHandler } = useTappable({ onTap: flip });
  const name = labelHasLink ? readHtmlText(label) : label;
  const textProps = { "data-component-section": "label", style: { ...styles.text, color: TEXT } };

  const control =
    appearance === "checkbox" ? (
      <Checkbox checked={value} onTap={flip} aria-label={name} />
    ) : (
      <Toggle checked={value} onChange={onChange} aria-label={name} />
    );

  return (
    <div data-component-name="BooleanItem" style={styles.row}>
      {labelPositionRight && control}
      <div style={{ ...styles.label, ...(labelStyle ?? (labelPositionRight && styles.rightLabel)) }}>
        {labelHasLink ? (
          <ServerHtml {...textProps} html={label} />
        ) : (
          <NoStyleButton
            {...textProps}
            innerRef={tapTargetRefHandler}
            aria-pressed={value}
            aria-describedby={props["aria-describedby"]}
          >
            {label}
            <TouchArea beside="-8px 0" />
          </NoStyleButton>
        )}
      </div>
      {!labelPositionRight && control}
    </div>
  );
}

const styles = prefixStyles({
  row: {
    // Lets the label's touch area cover the row up to the control.
    position: "relative",
    display: "flex",
    alignItems: "flex-start",
    justifyContent: "space-between",
    textAlign: "left",
  },
  label: { flexGrow: 1, flexShrink: 0, maxWidth: "66%" },
  rightLabel: { position: "relative", paddingLeft: "1em", maxWidth: "90%", fontSize: "0.9em" },
  text: { display: "block", width: "100%", textAlign: "left" },
});
