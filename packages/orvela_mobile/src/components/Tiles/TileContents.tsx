import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { simpleActiveBackgroundColor, type TapTargetProps, useTappable } from "ov-components/Tappable";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode, SyntheticEvent } from "react";
import { TileSpinner } from "./TileSpinner";

interface TileContentsProps {
  /** The kind of tile, such as "DeviceTile". */
  name: string;
  style: StylesObject;
  /** Called when the tile is tapped. Only the element that gets `tapTargetRefHandler` can be tapped. */
  onTap: () => void;
  isBusy?: boolean;
  "data-status"?: string;
  children: (tap: TapTargetProps) => ReactNode;
}

/** The box of a tile. It is darker while pressed, and disabled while `isBusy`. */
export function TileContents({ name, style, onTap, isBusy, children, ...attributes }: TileContentsProps) {
  const tap = useTappable({ onTap, holdActiveUntil: getTransitionPromise });
  // Blocks clicks by keyboard and screen readers while the tile is busy, since the spinner only blocks touches.
  const hold = isBusy ? stopPropagation : undefined;
  return (
    <div
      {...attributes}
      data-component-name={name}
      className="tile-contents"
      aria-busy={isBusy}
      onKeyDownCapture={hold}
      onClickCapture={hold}
      style={{ ...style, backgroundColor: simpleActiveBackgroundColor(tap.active) }}
    >
      {children(tap)}
      {isBusy && <TileSpinner />}
    </div>
  );
}

function stopPropagation(event: SyntheticEvent) {
  event.stopPropagation();
}
