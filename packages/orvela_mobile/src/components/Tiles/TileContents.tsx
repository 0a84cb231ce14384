import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { simpleActiveBackgroundColor, type TapTargetProps, useTappable } from "ov-components/Tappable";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode, SyntheticEvent } from "react";
import { TileSpinner } from "./TileSpinner";

interface TileContentsProps {
  /** The kind of tile: "DeviceTile". */
  name: string;
  style: StylesObject;
  /** Opens what the tile stands for. Only the element that takes the tap target's reference is tapped. */
  onTap: () => void;
  isBusy?: boolean;
  "data-status"?: string;
  children: (tap: TapTargetProps) => ReactNode;
}

/** The box of a tile, which darkens while the tile is pressed and rests while its control works. */
export function TileContents({ name, style, onTap, isBusy, children, ...attributes }: TileContentsProps) {
  const tap = useTappable({ onTap, holdActiveUntil: getTransitionPromise });
  // The spinner keeps off fingers; keys and screen readers would still reach what lies below it.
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
