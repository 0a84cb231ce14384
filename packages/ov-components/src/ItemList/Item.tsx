import { useColors } from "ov-components/ColorsProvider";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { simpleActiveBackgroundColor, useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { type ComponentPropsWithoutRef, memo, type ReactNode, type RefObject, useRef } from "react";

export interface ItemProps extends Omit<ComponentPropsWithoutRef<"div">, "id" | "style"> {
  id: string | number;
  /** The left part of the row. */
  label?: ReactNode;
  /** The right part: a value, an arrow, a control. */
  children?: ReactNode;
  /** Makes the row a button. */
  onTap?: (() => void) | null;
  needsTrustedTap?: boolean;
  holdActiveUntil?: () => Promise<unknown>;
  selected?: boolean;
  selectedStyle?: StylesObject;
  activeStyle?: StylesObject;
  style?: StylesObject;
  labelWrapperStyle?: StylesObject;
  childWrapperStyle?: StylesObject;
  /**
   * For long lists: the row is only redrawn when this key changes, so it must contain everything that the row shows.
   * Callbacks are always up to date.
   */
  updateKey?: string;
}

/** A row of a list. It can also be used without a list. */
export function Item(props: ItemProps) {
  const shownProps = useRef(props);
  if (!props.updateKey || props.updateKey !== shownProps.current.updateKey) shownProps.current = props;

  return <ItemRow item={shownProps.current} latestItem={useLatest(props)} />;
}

interface ItemRowProps {
  item: ItemProps;
  latestItem: RefObject<ItemProps>;
}

const ItemRow = memo(function ItemRow({ item, latestItem }: ItemRowProps) {
  const {
    id,
    label,
    children,
    onTap,
    needsTrustedTap,
    holdActiveUntil,
    selected = false,
    selectedStyle,
    activeStyle,
    style,
    labelWrapperStyle,
    childWrapperStyle,
    updateKey: _,
    ...attributes
  } = item;
  const colors = useColors();
  const { active, tapTargetRefHandler } = useTappable({
    onTap: () => latestItem.current.onTap?.(),
    needsTrustedTap,
    holdActiveUntil: holdActiveUntil && (() => latestItem.current.holdActiveUntil?.() ?? Promise.resolve()),
  });

  const rowStyle = prefixStyles({
    ...styles.row,
    color: colors.TEXT,
    cursor: onTap ? "pointer" : "default",
    backgroundColor: simpleActiveBackgroundColor(active),
    ...style,
    ...(active && activeStyle),
    ...(selected && { color: colors.PRIMARY, ...selectedStyle }),
  });
  const sections = (
    <>
      {label && (
        <div data-component-section="label" style={{ ...styles.label, ...labelWrapperStyle }}>
          {label}
        </div>
      )}
      <div
        data-component-section="children"
        style={{ ...styles.children, ...(label && styles.besideLabel), ...childWrapperStyle }}
      >
        {children}
      </div>
    </>
  );
  const marks = {
    "data-component-name": "Item",
    "data-component-prop-id": id,
    "data-component-prop-selected": selected,
    ...attributes,
  };

  if (!onTap) {
    return (
      <div {...marks} style={rowStyle}>
        {sections}
      </div>
    );
  }
  return (
    <NoStyleButton
      {...(marks as ComponentPropsWithoutRef<"button">)}
      innerRef={tapTargetRefHandler}
      style={styles.button}
    >
      <div style={rowStyle}>{sections}</div>
    </NoStyleButton>
  );
});

const styles = prefixStyles({
  button: { display: "block", width: "100%", textAlign: "left" },
  row: {
    ...Theme.Styles.flexLayout,
    // Moves the element beside a label to the next line if the label's longest word doesn't fit.
    flexWrap: "wrap",
    whiteSpace: "normal",
    overflowWrap: "anywhere",
    transition: "color 0.1s",
  },
  label: {
    flex: "1 1 auto",
    width: "min-content",
    minWidth: 0,
    overflowWrap: "break-word",
    padding: `${Theme.Padding.CONTENT}px ${Theme.Padding.CONTENT}px ${Theme.Padding.CONTENT}px 0`,
  },
  children: { ...Theme.Styles.flexFixed, whiteSpace: "normal", height: "100%", minWidth: 0 },
  besideLabel: { maxWidth: "60%", marginLeft: "auto", padding: "4px 0", textAlign: "right" },
});
