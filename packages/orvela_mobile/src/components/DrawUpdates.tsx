import type { Emitter } from "orvela_mobile/framework/emitter";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import { useEffect, useEffectEvent } from "react";

interface Props {
  listenTo: Emitter;
  events: readonly string[];
  getNodeToStyle: () => HTMLElement | null | undefined;
}

/** A developer tool that highlights an element whenever its model raises an event. */
export function DrawUpdates({ listenTo, events, getNodeToStyle }: Props) {
  const flash = useEffectEvent(() => {
    const node = getNodeToStyle();
    if (!node) return;
    node.style.boxShadow = "inset 0 0 4px red";
    enqueueIn(() => {
      node.style.boxShadow = "";
    }, 200);
  });
  const listen = useEffectEvent((source: Emitter) => {
    const names = events.join(" ");
    const onEvent = () => (LocalSettings.getDrawUpdates() ? flash() : source.off(names, onEvent));
    source.on(names, onEvent);
    return () => source.off(names, onEvent);
  });

  useEffect(() => {
    if (!LocalSettings.getDrawUpdates()) return;
    const stop = listen(listenTo);
    return () => void stop();
  }, [listenTo]);
  return null;
}
