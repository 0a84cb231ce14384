import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ReactNode, useState } from "react";
import { ChevronToggle } from "./ChevronToggle";

interface CollapsableListProps {
  /** Whether the items are shown initially. Later changes have no effect. */
  open: boolean;
  /** Without a header only the items are shown, aligned with the headers of other lists. */
  header?: ReactNode;
  items?: ReactNode;
}

/** A header with a chevron that hides and shows the items below it. Hidden items keep their state. */
export function CollapsableList({ open, header, items }: CollapsableListProps) {
  const [isOpen, setIsOpen] = useState(open);
  return (
    <div data-component-name="CollapsibleList">
      <div style={Theme.Styles.flexLayout}>
        <div style={styles.toggleBox}>
          {header && <ChevronToggle isOpen={isOpen} onTap={() => setIsOpen(!isOpen)} />}
        </div>
        <div data-name="header" style={styles.header}>
          {header ?? items}
        </div>
      </div>
      {header && items && (
        <div data-name="items" style={{ ...styles.items, ...(!isOpen && styles.closed) }}>
          {items}
        </div>
      )}
    </div>
  );
}

const styles = prefixStyles({
  toggleBox: { flex: "0 0 1.5em" },
  header: { ...Theme.Styles.flexStretch, minWidth: 0 },
  items: { marginLeft: "2.5em", overflow: "hidden" },
  // `visibility` also hides the items from the keyboard and from screen readers.
  closed: { height: 0, visibility: "hidden" },
});
