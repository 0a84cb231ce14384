import { useColors } from "ov-components/ColorsProvider";
import { IconCircledCheckmark } from "ov-components/Icons";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface WizardMilestonesProps {
  milestones: readonly string[];
  /** How many of them have been reached, from the first on. */
  completeCount: number;
}

/** What a wizard consists of, with a check mark at all that is done. */
export function WizardMilestones({ milestones, completeCount }: WizardMilestonesProps) {
  const { SUCCESS } = useColors();
  return (
    <ol data-component-name="WizardMilestones" style={styles.list}>
      {milestones.map((milestone, index) => {
        const isComplete = index < completeCount;
        return (
          <li key={milestone} style={styles.row}>
            <IconCircledCheckmark
              checked={isComplete}
              style={{ ...styles.icon, ...(isComplete && { color: SUCCESS }) }}
            >
              {isComplete ? undefined : index + 1}
            </IconCircledCheckmark>
            {milestone}
          </li>
        );
      })}
    </ol>
  );
}

const styles = prefixStyles({
  list: { margin: 0, padding: 0, listStyle: "none" },
  row: { ...Theme.Styles.flexLayout, fontWeight: Theme.Font.WEIGHT_BOLD },
  icon: { ...Theme.Styles.flexFixed, fontSize: "1.5em", marginRight: "0.25em" },
});
