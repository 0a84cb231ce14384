import { useColors } from "ov-components/ColorsProvider";
import { Heading } from "ov-components/Heading";
import { IconCaretDown, IconCaretUp } from "ov-components/Icons";
import { Panel as texts } from "ov-components/Locales/sections/ov_components/Panel";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { OVERFLOW_CLIP } from "ov-components/utils/overflowClip";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface PanelProps {
  label?: string;
  /** Limits the height of the content and shows a bar that reveals the rest. */
  expand?: boolean;
  expanded?: boolean;
  /** The text of the bar that collapses the panel, shown while the panel is expanded. */
  expandLabel?: string;
  /** The text of the bar that expands the panel, shown while the panel is collapsed. */
  collapseLabel?: string;
  noPadding?: boolean;
  onToggle?: () => void;
  children?: ReactNode;
  style?: StylesObject;
}

/** A white card with an optional title, whose content can be collapsed. */
export function Panel(props: PanelProps) {
  const words = useTexts(texts);
  const {
    label,
    expand = false,
    expanded = false,
    expandLabel = words.collapse,
    collapseLabel = words.expand,
    noPadding,
    onToggle,
    children,
    style,
  } = props;
  const colors = useColors();

  return (
    <div data-component-name="Panel" data-component-prop-label={label}>
      {label && <Heading label={label} />}
      <div
        className="panel-contents"
        style={{
          ...styles.card,
          color: colors.TEXT,
          padding: noPadding ? "0em" : "0.5em",
          ...(expand && { marginBottom: 0, overflow: OVERFLOW_CLIP, maxHeight: expanded ? "none" : "8em" }),
          ...style,
        }}
      >
        {children}
      </div>
      {expand && (
        <Expander expanded={expanded} onToggle={onToggle}>
          {expanded ? <IconCaretUp style={styles.caret} /> : <IconCaretDown style={styles.caret} />}
          {expanded ? expandLabel : collapseLabel}
        </Expander>
      )}
    </div>
  );
}

interface ExpanderProps {
  expanded: boolean;
  onToggle?: () => void;
  children: ReactNode;
}

function Expander({ expanded, onToggle, children }: ExpanderProps) {
  const colors = useColors();
  const { tapTargetRefHandler } = useTappable({ onTap: onToggle });

  return (
    <NoStyleButton
      innerRef={tapTargetRefHandler}
      className="panel-expander"
      aria-expanded={expanded}
      style={{ ...styles.expander, color: colors.PRIMARY_TEXT, backgroundColor: colors.TEXT_SECONDARY }}
    >
      {children}
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  card: { display: "block", height: "100%", background: "#fff", marginBottom: "0.5em" },
  expander: {
    display: "block",
    width: "100%",
    textAlign: "left",
    cursor: "pointer",
    padding: "0.75em",
    fontSize: "0.8em",
    borderRadius: `0 0 ${Theme.Button.RADIUS} ${Theme.Button.RADIUS}`,
  },
  caret: { marginRight: "0.5em" },
});
