import { IconHelp } from "ov-components/Icons";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** The title of the schedule page. A tap on the title opens the tutorial again. */
export function TitleWithHelp({ title, onTap }: { title: string; onTap: () => void }) {
  return (
    <NoStyleButton onTap={onTap} style={styles.button}>
      {title} <IconHelp style={styles.icon} />
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  button: { height: 44, paddingRight: "0.25em", borderRadius: 4 },
  icon: { fontSize: "0.9em" },
});
