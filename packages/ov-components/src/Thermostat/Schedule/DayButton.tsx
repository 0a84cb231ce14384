import { useColors } from "ov-components/ColorsProvider";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface DayButtonProps {
  name: string;
  /** For screen readers. */
  label: string;
  isSelected: boolean;
  isDisabled: boolean;
  onTap: () => void;
}

/** Switches a day of the week on and off. */
export function DayButton({ name, label, isSelected, isDisabled, onTap }: DayButtonProps) {
  const { DIVIDER, LABEL, IMPORTANT, TEXT_DISABLED } = useColors();
  const [borderColor, color] = isSelected ? [IMPORTANT, IMPORTANT] : [DIVIDER, LABEL];
  return (
    <NoStyleButton
      data-component-name="DayButton"
      aria-label={label}
      aria-pressed={isSelected}
      disabled={isDisabled}
      onTap={onTap}
      style={{
        ...styles.button,
        borderColor: isDisabled ? "transparent" : borderColor,
        color: isDisabled ? TEXT_DISABLED : color,
      }}
    >
      {name}
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  button: {
    flex: "1 0 0",
    minWidth: 36,
    height: 40,
    margin: 3,
    borderWidth: 1,
    borderStyle: "solid",
    borderRadius: 4,
    fontSize: 13,
    textTransform: "capitalize",
  },
});
