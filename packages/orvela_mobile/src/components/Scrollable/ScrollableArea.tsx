import { ScrollableDiv } from "ov-components/ScrollableDiv";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { type ComponentProps, useCallback, useState } from "react";
import { AppBarShadow } from "./ScrollShadow";
import { useScrollKeys } from "./useScrollKeys";

export interface ScrollableAreaProps extends ComponentProps<typeof ScrollableDiv> {
  style?: StylesObject;
  /** The `ref` for the scrolling element. */
  captureRef?: (element: HTMLElement | null) => void;
  ignoreShadowSafeArea?: boolean;
}

/**
 * The scrolling body of a page. Elements with an absolute position, such as footer bars, must be placed beside this
 * component and not inside.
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
