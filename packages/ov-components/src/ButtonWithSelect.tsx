import { Button } from "ov-components/Button";
import { type Option, SelectDialog, type valueType } from "ov-components/Select/SelectDialog";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ComponentProps, ReactNode } from "react";

interface ButtonWithSelectProps
  extends Omit<ComponentProps<typeof Button>, "children" | "onTap" | "style" | "theme"> {
  icon?: ReactNode;
  /** The text of the current choice. */
  label: string;
  isOpen: boolean;
  selectOption: (option: Option) => void;
  selectProps: { options: Option[]; value?: valueType } & Partial<ComponentProps<typeof SelectDialog>>;
  /** Called when the user opens the list of options, or closes the list without choosing an option. */
  toggleOpen?: () => void;
  buttonStyle?: StylesObject;
  iconStyle?: StylesObject;
  labelStyle?: StylesObject;
}

/** A button that shows the current choice and opens a list of options. */
export function ButtonWithSelect(props: ButtonWithSelectProps) {
  const {
    icon,
    label,
    isOpen,
    selectOption,
    selectProps,
    toggleOpen,
    buttonStyle,
    iconStyle,
    labelStyle,
    ...buttonProps
  } = props;

  return (
    <Button {...buttonProps} theme="ghost" onTap={toggleOpen} style={buttonStyle}>
      <div style={styles.content}>
        {icon && <div style={{ fontSize: "1.5em", margin: ".2em", ...iconStyle }}>{icon}</div>}
        <span style={labelStyle}> {label}</span>
      </div>
      <SelectDialog
        open={isOpen}
        onOptionTapped={selectOption}
        onBackgroundTapped={toggleOpen}
        onRequestClose={toggleOpen}
        {...selectProps}
      />
    </Button>
  );
}

const styles = prefixStyles({
  // Lets the label wrap below the icon if both don't fit side by side.
  content: {
    ...Theme.Styles.flexLayout,
    flexWrap: "wrap",
    justifyContent: "center",
    maxWidth: "100%",
    whiteSpace: "normal",
  },
});
