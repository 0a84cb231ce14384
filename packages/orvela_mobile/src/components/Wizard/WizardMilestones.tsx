import { useColors } from "ov-components/ColorsProvider";
import { IconCircledCheckmark } from "ov-components/Icons";
import type { Text } from "ov-components/Locales/Text";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface WizardMilestonesProps {
  milestones: Record<string, Text>;
  /** The number of completed milestones. */
  completeCount: number;
}

/** The list of a wizard's milestones, with check marks at the completed ones. */
export function WizardMilestones({ milestones, completeCount }: WizardMilestonesProps) {
  const { SUCCESS } = useColors();
  const names = Object.values(useTexts(milestones));
  return (
    <ol data-component-name="WizardMilestones" style={styles.list}>
      {names.map((name, index) => {
        const isComplete = index < completeCount;
        return (
          <li key={name} style={styles.row}>
            <IconCircledCheckmark
              checked={isComplete}
              style={{ ...styles.icon, ...(isComplete && { color: SUCCESS }) }}
            >
              {isComplete ? undefined : index + 1}
            </IconCircledCheckmark>
            {name}
          </li>
        );
      })}
    </ol>
  );
}

const styles = prefixStyles({
  list: { margin: 0, padding: 0, listStyle: "none" },
  row: { ...Theme.Styles.flexLayout, padding: "0.25em 0", fontWeight: Theme.Font.WEIGHT_BOLD },
  icon: { ...Theme.Styles.flexFixed, fontSize: "1.5em", marginRight: "0.25em" },
});
