import { useColors } from "ov-components/ColorsProvider";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { Theme } from "ov-components/Theme";
import { ThemedRadio } from "ov-components/ThemedComponents";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";
import { ChevronToggle } from "./ChevronToggle";

interface CollapsableSectionProps {
  child: { name: string; description: string };
  value: string;
  checked: boolean;
  /** Called for every tap, even if the option is already checked. */
  onClick: (value: string) => void;
  /** Whether the description is shown initially. */
  open?: boolean;
}

/** A radio option with a description that can be hidden. */
export function CollapsableSection({
  child,
  value,
  checked,
  onClick,
  open = false,
}: CollapsableSectionProps) {
  const { DIVIDER } = useColors();
  const [isOpen, setIsOpen] = useState(open);
  const choose = () => onClick(value);

  return (
    <div
      data-component-name="CollapsableSection"
      style={{ ...styles.section, borderBottom: `1px solid ${DIVIDER}` }}
    >
      <div style={styles.row}>
        <div style={styles.sideCell}>
          <ChevronToggle isOpen={isOpen} onTap={() => setIsOpen(!isOpen)} />
        </div>
        <NoStyleButton data-name="childName" onTap={choose} style={styles.name}>
          {child.name}
        </NoStyleButton>
        <div style={styles.sideCell}>
          <ThemedRadio aria-label={child.name} checked={checked} value={value} onClick={choose} />
        </div>
      </div>
      <div data-name="childDesc" style={isOpen ? { marginBottom: "0.5em" } : { display: "none" }}>
        {child.description}
      </div>
    </div>
  );
}

const styles = prefixStyles({
  section: { width: "100%", maxWidth: "43em" },
  row: {
    ...Theme.Styles.flexLayout,
    justifyContent: "space-between",
    width: "100%",
    margin: "0.5em auto",
    background: "white",
  },
  sideCell: { ...Theme.Styles.flexFixed, width: "1.5em" },
  name: { ...Theme.Styles.flexStretch, padding: "0.5em 0", textAlign: "left" },
});
