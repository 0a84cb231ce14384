import { IconChevronRight } from "ov-components/Icons";
import { Panel as texts } from "ov-components/Locales/sections/ov_components/Panel";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface ChevronToggleProps {
  isOpen: boolean;
  onTap: () => void;
}

/** A button that hides and shows the content below its row. The chevron points down while the content is shown. */
export function ChevronToggle({ isOpen, onTap }: ChevronToggleProps) {
  const { collapse, expand } = useTexts(texts);
  return (
    <NoStyleButton
      onTap={onTap}
      aria-expanded={isOpen}
      aria-label={isOpen ? collapse : expand}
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
