import { FormError } from "ov-components/FormError";
import { BooleanItem, type BooleanItemProps } from "ov-components/internal/BooleanItem";
import { Theme } from "ov-components/Theme";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { useId } from "react";

interface BooleanFieldProps extends Omit<BooleanItemProps, "value" | "label"> {
  name: string;
  label?: string;
  /** A boolean, or a string such as "false", which some servers send. */
  value?: unknown;
  error?: string;
  style?: StylesObject;
}

/** A field that is on or off. It can also be used outside of forms. */
export function BooleanField(props: BooleanFieldProps) {
  const { name, label = "", value, error, style } = props;
  const { labelPositionRight, labelHasLink, labelStyle, appearance, onChange } = props;
  const isOn = value !== "false" && Boolean(value);
  const errorId = useId();

  return (
    <div data-component-name="BooleanField" data-prop-name={name} data-prop-value={isOn} style={style}>
      <FormError error={error} textId={errorId}>
        <div style={{ padding: Theme.Padding.CONTENT }}>
          <BooleanItem
            value={isOn}
            label={label}
            labelPositionRight={labelPositionRight}
            labelHasLink={labelHasLink}
            labelStyle={labelStyle}
            appearance={appearance}
            onChange={onChange}
            aria-describedby={error ? errorId : undefined}
          />
        </div>
      </FormError>
    </div>
  );
}
