import { createTapTarget, type TapOptions } from "ov-components/Tappable/createTapTarget";
import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useEffect, useState } from "react";

/** How much darker pressed elements are: the change in HSL lightness, or the opacity of the black overlay. */
export const ACTIVE_DARKEN_AMOUNT = 0.15;

export interface TapTargetProps {
  /** Whether to show the pressed look. */
  active: boolean;
  /** The `ref` for the element that can be tapped. */
  tapTargetRefHandler: (element: HTMLElement | null) => void;
}

/** Recognises taps on a control by finger, mouse, keyboard and screen reader. */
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

/** Recognises taps on the control that `children` renders. Adds no element around the control. */
export function Tappable({ children, ...options }: TappableProps) {
  return children(useTappable(options));
}

/** The background of a pressed row or button that is otherwise transparent. */
export function simpleActiveBackgroundColor(active: boolean): string {
  return active ? `rgba(0, 0, 0, ${ACTIVE_DARKEN_AMOUNT})` : "transparent";
}
