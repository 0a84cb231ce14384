import { UserAgent } from "ov-components/UserAgent";
import { cancelEnqueued, type EnqueueRef, enqueueIn } from "ov-components/utils/enqueueIn";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { type ComponentPropsWithoutRef, type Ref, useEffect, useRef } from "react";

const isIOS = UserAgent.isIOS();
const ORIENTATION_STEP = 100;

let isScrollDead = false;
const containers = new Set<() => void>();

/** Disables scrolling in the whole app, for example while a switch is dragged. `reviveScroll` enables it again. */
export function killScroll() {
  setScrollDead(true);
}

export function reviveScroll() {
  setScrollDead(false);
}

interface ScrollableDivProps extends ComponentPropsWithoutRef<"div"> {
  style?: StylesObject;
  captureRef?: Ref<HTMLElement>;
  elementType?: "div" | "nav" | "main" | "section" | "ul";
}

/** An element that scrolls vertically. */
export function ScrollableDiv(props: ScrollableDivProps) {
  const { style, captureRef, elementType = "div", ...attributes } = props;
  const element = useRef<HTMLElement>(null);
  const ref = useMergedRefs<HTMLElement>(element, captureRef);
  const quirks = useRef<IOSQuirks>({ hasJustTurned: false, isKeyboardShown: false });

  // Enables and disables scrolling by changing the element's style directly. Rendering whole pages again for each
  // drag would be slow.
  useEffect(() => {
    const applyScrollStyle = () => {
      if (element.current) Object.assign(element.current.style, getScrollStyle(quirks.current));
    };
    containers.add(applyScrollStyle);
    const stopFollowing =
      isIOS && element.current
        ? followIOSQuirks(element.current, quirks.current, applyScrollStyle)
        : undefined;
    return () => {
      containers.delete(applyScrollStyle);
      stopFollowing?.();
    };
  }, []);

  // The cast gives `Element` the props of a `div`, whatever its tag name.
  const Element = elementType as "div";
  return (
    <Element
      {...attributes}
      ref={ref}
      style={{ overflowX: "hidden", ...style, ...getScrollStyle(quirks.current) }}
    />
  );
}

interface IOSQuirks {
  /**
   * True for a moment after the phone was turned. Scrolling is disabled for this moment, since iOS otherwise doesn't
   * scroll a container that has become scrollable by the turn.
   */
  hasJustTurned: boolean;
  /**
   * True while an input is focused. Momentum scrolling is then turned off, since on iOS the caret wouldn't move with
   * the input.
   */
  isKeyboardShown: boolean;
}

function getScrollStyle({ hasJustTurned, isKeyboardShown }: IOSQuirks): StylesObject {
  return {
    overflowY: isScrollDead || hasJustTurned ? "hidden" : "auto",
    WebkitOverflowScrolling: !isScrollDead && hasJustTurned === isKeyboardShown ? "touch" : "auto",
  };
}

function followIOSQuirks(element: HTMLElement, quirks: IOSQuirks, applyScrollStyle: () => void) {
  let nextStep: EnqueueRef;

  function handleTurn() {
    cancelEnqueued(nextStep);
    nextStep = enqueueIn(() => {
      quirks.hasJustTurned = true;
      applyScrollStyle();
      nextStep = enqueueIn(() => {
        quirks.hasJustTurned = false;
        applyScrollStyle();
      }, ORIENTATION_STEP);
    }, ORIENTATION_STEP);
  }

  function handleFocus({ target, type }: FocusEvent) {
    if ((target as Element).nodeName !== "INPUT") return;
    quirks.isKeyboardShown = type === "focusin";
    applyScrollStyle();
  }

  window.addEventListener("orientationchange", handleTurn);
  element.addEventListener("focusin", handleFocus);
  element.addEventListener("focusout", handleFocus);
  return () => {
    cancelEnqueued(nextStep);
    window.removeEventListener("orientationchange", handleTurn);
    element.removeEventListener("focusin", handleFocus);
    element.removeEventListener("focusout", handleFocus);
  };
}

function setScrollDead(isDead: boolean) {
  isScrollDead = isDead;
  for (const applyScrollStyle of containers) applyScrollStyle();
}
