import { useDebouncedChanges } from "orvela_mobile/flux_like/hooks";
import type { Emitter } from "orvela_mobile/framework/emitter";
import type { ReactNode } from "react";

interface Props {
  listenTo: Emitter | null | undefined;
  events: readonly string[];
  /** How many milliseconds must pass without another event before the children are rendered again. True means 0. */
  debounceRender?: boolean | number;
  children: () => ReactNode;
}

/** Renders its children again whenever the model raises one of the events. Inside a component use `useChanges`. */
export function ModelListener({ listenTo, events, debounceRender = false, children }: Props) {
  const quietTime =
    debounceRender === false ? undefined : Number(debounceRender === true ? 0 : debounceRender);
  useDebouncedChanges(listenTo, events, quietTime);
  return children();
}
