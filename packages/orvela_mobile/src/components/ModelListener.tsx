import { useDebouncedChanges } from "orvela_mobile/flux_like/hooks";
import type { Emitter } from "orvela_mobile/framework/emitter";
import type { ReactNode } from "react";

interface Props {
  listenTo: Emitter | null | undefined;
  events: readonly string[];
  /** Draws a burst of events once, after this many quiet milliseconds; true stands for 0. */
  debounceRender?: boolean | number;
  children: () => ReactNode;
}

/** Draws its content anew whenever the model raises one of the events. Inside a component use `useChanges`. */
export function ModelListener({ listenTo, events, debounceRender = false, children }: Props) {
  const quietTime =
    debounceRender === false ? undefined : Number(debounceRender === true ? 0 : debounceRender);
  useDebouncedChanges(listenTo, events, quietTime);
  return children();
}
