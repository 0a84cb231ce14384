import { IconChevronRight } from "ov-components/Icons";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface ChevronToggleProps {
  isOpen: boolean;
  onTap: () => void;
}

/** Hides and shows what lies below its row. Points down while that is open. */
export function ChevronToggle({ isOpen, onTap }: ChevronToggleProps) {
  return (
    <NoStyleButton
      onTap={onTap}
      aria-expanded={isOpen}
      aria-label={isOpen ? "Collapse" : "Expand"}
      style={styles.button}
    >
      <IconChevronRight style={{ ...styles.chevron, transform: isOpen ? "rotate(90deg)" : undefined }} />
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  button: { display: "block", width: "100%", padding: "0.5em 0", cursor: "pointer" },
  chevron: { transition: "all 100ms ease-in-out" },
});
