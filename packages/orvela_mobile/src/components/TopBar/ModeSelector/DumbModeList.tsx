import { ItemList } from "ov-components/ItemList";
import { ModeSelector as texts } from "ov-components/Locales/sections/orvela_mobile/ModeSelector";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactElement } from "react";

interface ModeRow {
  id: string | number;
  name: string;
  icon?: ReactElement;
  isSelected: boolean;
}

interface DumbModeListProps {
  modes: ModeRow[];
  onModeSelected?: (id: ModeRow["id"]) => void;
}

export function DumbModeList({ modes, onModeSelected }: DumbModeListProps) {
  const { chooseAMode } = useTexts(texts);
  return (
    <div style={styles.column}>
      <div style={styles.title}>{chooseAMode}</div>
      <ScrollableDiv style={styles.scroller}>
        <ItemList
          id="modes"
          showDividers
          items={modes.map(({ id, name, icon, isSelected }) => ({
            id,
            selected: isSelected,
            "aria-current": isSelected || undefined,
            childWrapperStyle: styles.row,
            children: <RichLabel icon={icon} label={name} />,
            onTap: onModeSelected && (() => onModeSelected(id)),
          }))}
        />
      </ScrollableDiv>
    </div>
  );
}

const PADDING = Theme.Padding.CONTENT;

const styles = prefixStyles({
  column: { display: "flex", flexDirection: "column", width: "100%" },
  title: {
    ...Theme.Styles.flexFixed,
    padding: `${PADDING}px ${PADDING}px ${PADDING / 2}px`,
    color: "black",
    fontWeight: Theme.Font.WEIGHT_BOLD,
  },
  scroller: { ...Theme.Styles.flexShrink, minHeight: 0 },
  row: {
    ...Theme.Styles.flexLayout,
    boxSizing: "border-box",
    width: "100%",
    // Gives modes without an icon the same height as the others.
    minHeight: `calc(1.5em + ${PADDING}px)`,
    padding: `${PADDING / 2}px ${PADDING}px`,
  },
});
