import { useColors } from "ov-components/ColorsProvider";
import { fullDays, Schedule as texts } from "ov-components/Locales/sections/ov_components/schedules/Schedule";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { getDayText } from "./getDayText";

interface DayButtonProps {
  /** The server's name of the day, such as "Mon". */
  name: string;
  isSelected: boolean;
  isDisabled: boolean;
  onTap: () => void;
}

/** A button that selects or deselects a day of the week. */
export function DayButton({ name, isSelected, isDisabled, onTap }: DayButtonProps) {
  const { DIVIDER, LABEL, IMPORTANT, TEXT_DISABLED } = useColors();
  const shortNames = useTexts(texts);
  const fullNames = useTexts(fullDays);
  const [borderColor, color] = isSelected ? [IMPORTANT, IMPORTANT] : [DIVIDER, LABEL];
  return (
    <NoStyleButton
      data-component-name="DayButton"
      data-prop-name={name}
      data-prop-isselected={isSelected}
      data-prop-isdisabled={isDisabled}
      aria-label={getDayText(fullNames, name)}
      aria-pressed={isSelected}
      disabled={isDisabled}
      onTap={onTap}
      style={{
        ...styles.button,
        borderColor: isDisabled ? "transparent" : borderColor,
        color: isDisabled ? TEXT_DISABLED : color,
      }}
    >
      {getDayText(shortNames, name)}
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
