import { createTapTarget, type TapOptions } from "ov-components/Tappable/createTapTarget";
import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useEffect, useState } from "react";

/** How much darker pressed colours are, in HSL lightness, and how strong the pressed shade. */
export const ACTIVE_DARKEN_AMOUNT = 0.15;

export interface TapTargetProps {
  /** The pressed look is due. */
  active: boolean;
  /** Goes to the element that takes the taps, as its `ref`. */
  tapTargetRefHandler: (element: HTMLElement | null) => void;
}

/** What every control of the app is tapped through. */
export function useTappable(options: TapOptions): TapTargetProps {
  const [isActive, setActive] = useState(false);
  const latestOptions = useLatest(options);
  const [{ register, dispose }] = useState(() => createTapTarget(() => latestOptions.current, setActive));
  useEffect(() => dispose, [dispose]);

  return { active: isActive, tapTargetRefHandler: register };
}

interface TappableProps extends TapOptions {
  children: (props: TapTargetProps) => ReactNode;
}

/** The same for a target in the middle of a drawing. Adds no element of its own. */
export function Tappable({ children, ...options }: TappableProps) {
  return children(useTappable(options));
}

/** The shade over a pressed row or button that has no colour of its own. */
export function simpleActiveBackgroundColor(active: boolean): string {
  return active ? `rgba(0, 0, 0, ${ACTIVE_DARKEN_AMOUNT})` : "transparent";
}
