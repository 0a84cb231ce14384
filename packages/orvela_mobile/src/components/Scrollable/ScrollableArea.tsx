import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { type ComponentProps, useState } from "react";
import { AppBarShadow } from "./ScrollShadow";
import { useScrollKeys } from "./useScrollKeys";

export interface ScrollableAreaProps extends ComponentProps<typeof ScrollableDiv> {
  ignoreShadowSafeArea?: boolean;
}

/**
 * The scrolling body of a page. Elements with an absolute position, such as footer bars, must be placed beside this
 * component and not inside.
 */
export function ScrollableArea({ style, captureRef, ignoreShadowSafeArea, ...props }: ScrollableAreaProps) {
  const [element, setElement] = useState<HTMLElement | null>(null);
  useScrollKeys(element);
  return (
    <>
      <AppBarShadow target={element} ignoreSafeArea={ignoreShadowSafeArea} />
      <ScrollableDiv
        {...props}
        captureRef={useMergedRefs(setElement, captureRef)}
        style={{ flex: "1 1 auto", outline: "none", ...style }}
      />
    </>
  );
}
