import { ScrollableDiv } from "ov-components/ScrollableDiv";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { type ComponentProps, useCallback, useState } from "react";
import { AppBarShadow } from "./ScrollShadow";
import { useScrollKeys } from "./useScrollKeys";

export interface ScrollableAreaProps extends ComponentProps<typeof ScrollableDiv> {
  style?: StylesObject;
  /** Called with the scroll element, and with null when it goes away. */
  captureRef?: (element: HTMLElement | null) => void;
  ignoreShadowSafeArea?: boolean;
}

/**
 * The scrolling body of a page. Absolutely placed parts, such as footer bars, stand beside it and never
 * inside.
 */
export function ScrollableArea({ style, captureRef, ignoreShadowSafeArea, ...props }: ScrollableAreaProps) {
  const [element, setElement] = useState<HTMLElement | null>(null);
  const capture = useCallback(
    (newElement: HTMLElement | null) => {
      setElement(newElement);
      captureRef?.(newElement);
    },
    [captureRef],
  );
  useScrollKeys(element);
  return (
    <>
      <AppBarShadow target={element} ignoreSafeArea={ignoreShadowSafeArea} />
      <ScrollableDiv
        {...props}
        captureRef={capture}
        style={{ flex: "1 1 auto", outline: "none", ...style }}
      />
    </>
  );
}
