import { useColors } from "ov-components/ColorsProvider";
import { Dialog } from "ov-components/Dialog";
import { ItemList } from "ov-components/ItemList";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { Theme } from "ov-components/Theme";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

export type valueType = string | number | boolean;

export interface Option {
  /** Identifies the option. The default is the option's position in the list. */
  id?: string | number;
  value: valueType;
  label: ReactNode;
  /** Whether the label may have two lines, as in the commercial edition. */
  isVantor?: boolean;
  /** Called for a tap on this option, instead of `onOptionTapped`. */
  onTap?: () => void;
  /** Makes this option a heading for the options after it. */
  header?: boolean;
  /** Makes this option an explanation, which can't be chosen. */
  info?: boolean;
}

interface SelectDialogProps {
  options?: Option[];
  value?: valueType;
  /**
   * Called for a tap on an option. The dialog stays open and keeps its value until the parent changes `open` and
   * `value`.
   */
  onOptionTapped?: (option: Option) => void;
  onBackgroundTapped?: () => void;
  onRequestClose?: () => void;
  open?: boolean;
}

/** A dialog in which one value is chosen from a list. */
export function SelectDialog(props: SelectDialogProps) {
  const { options = [], value, onOptionTapped, onBackgroundTapped, onRequestClose, open } = props;
  const { PRIMARY } = useColors();
  const hasHeaders = options.some(({ header }) => header);

  const items = options.map((option, index) => {
    const isChosen = option.value === value;
    const tapOption = option.onTap ?? (() => onOptionTapped?.(option));
    return {
      id: option.id || String(index),
      label: option.label,
      "aria-current": isChosen || undefined,
      onTap: option.header || option.info ? undefined : tapOption,
      style: {
        ...getRowStyle(option, hasHeaders, value),
        ...(isChosen && { color: PRIMARY, backgroundColor: "#f3f3f3" }),
      },
    };
  });

  return (
    <Dialog open={open} onTapBackground={onBackgroundTapped} onRequestClose={onRequestClose}>
      <ScrollableDiv
        captureRef={showChosen}
        style={{ minWidth: "10em", maxWidth: "90vw", maxHeight: "75vh" }}
      >
        <ItemList id="select-options" items={items} />
      </ScrollableDiv>
    </Dialog>
  );
}

/** Scrolls a long list to the current value. */
function showChosen(list: HTMLElement | null) {
  list?.querySelector("[aria-current]")?.scrollIntoView({ block: "center" });
}

function getRowStyle({ header, info }: Option, hasHeaders: boolean, value?: valueType): StylesObject {
  const isOption = !header && !info;
  const outdent = hasHeaders && value === "Select All" ? ".5em" : "1em";
  return {
    paddingRight: "1em",
    paddingLeft: hasHeaders && isOption ? "1.5em" : outdent,
    ...(header && { fontWeight: Theme.Font.WEIGHT_BOLD }),
    ...(!isOption && { fontSize: ".8em" }),
  };
}
