import { useColors } from "ov-components/ColorsProvider";
import { IconChevronRight } from "ov-components/Icons";
import { simpleActiveBackgroundColor, Tappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { ThemedRadio } from "ov-components/ThemedComponents";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";

interface CollapsableSectionProps {
  child: { name: string; description: string };
  value: string;
  checked: boolean;
  /** Called at every pick, also of the choice that is checked already. */
  onClick: (value: string) => void;
  /** Whether the description shows at first. */
  open?: boolean;
}

/** One choice of a list to pick from, with a description that its chevron hides. */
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
        <Tappable onTap={() => setIsOpen(!isOpen)}>
          {({ tapTargetRefHandler }) => (
            <span ref={tapTargetRefHandler} style={styles.sideCell}>
              <IconChevronRight
                style={{ transition: "all 100ms ease-in-out", transform: isOpen ? "rotate(90deg)" : "none" }}
              />
            </span>
          )}
        </Tappable>
        <div style={styles.nameCell}>
          <Tappable onTap={choose}>
            {({ active, tapTargetRefHandler }) => (
              <span
                ref={tapTargetRefHandler}
                data-name="childName"
                // biome-ignore lint/a11y/noNoninteractiveTabindex: the name takes Enter and Space
                tabIndex={0}
                style={{ ...styles.name, backgroundColor: simpleActiveBackgroundColor(active) }}
              >
                {child.name}
              </span>
            )}
          </Tappable>
        </div>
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
  nameCell: { ...Theme.Styles.flexLayout, ...Theme.Styles.flexStretch },
  name: { flex: "1 0 auto" },
});
