import type { TapTargetProps } from "ov-components/Tappable";
import { createClickExpectation } from "ov-components/utils/createClickExpectation";
import type { Point } from "ov-components/utils/followPress";
import { isMouseEcho } from "ov-components/utils/mouseEcho";
import { isScrollCatch } from "ov-components/utils/scrollCatch";
import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useState } from "react";

const LONGEST_TOUCH = 500;
const LONGEST_MOVE = 20;

interface TouchTapProps {
  children: (props: TapTargetProps) => ReactNode;
  onTap: (place: Point) => void;
}

/**
 * A tap target for keypads, where people tap faster than `Tappable` allows. Each tap counts immediately, even with
 * several fingers down.
 */
export function TouchTap({ children, onTap }: TouchTapProps) {
  const [isActive, setActive] = useState(false);
  const latestOnTap = useLatest(onTap);
  const [register] = useState(() => createTouchTapTarget((place) => latestOnTap.current(place), setActive));

  return children({ active: isActive, tapTargetRefHandler: register });
}

function createTouchTapTarget(onTap: (place: Point) => void, setActive: (active: boolean) => void) {
  let target: HTMLElement | null = null;
  const touchStarts = new Map<number, { x: number; y: number; time: number }>();
  const { expectClick, isUnexpected } = createClickExpectation();

  const listeners = {
    touchstart(event: TouchEvent) {
      // Ignores touches that only stop the page from scrolling, and touches on a disabled button, which browsers
      // still report.
      if (target?.matches(":disabled") || isScrollCatch(event)) return;
      for (const { identifier, clientX, clientY } of event.changedTouches) {
        touchStarts.set(identifier, { x: clientX, y: clientY, time: event.timeStamp });
      }
      setActive(true);
    },
    touchend(event: TouchEvent) {
      for (const touch of event.changedTouches) {
        if (!isTap(touch, event.timeStamp)) continue;
        onTap({ x: touch.clientX, y: touch.clientY });
        expectClick();
      }
      forgetTouches(event);
    },
    touchcancel: forgetTouches,
    mousedown(event: MouseEvent) {
      if (!isMouseEcho(event)) setActive(true);
    },
    mouseup: showReleased,
    mouseleave: showReleased,
    click(event: MouseEvent) {
      // Also handles clicks by keyboard and by VoiceOver. On iPhones VoiceOver sends a touch first, so its click may
      // come right after a touch.
      if (isUnexpected(event) || !isMouseEcho(event)) onTap({ x: event.clientX, y: event.clientY });
    },
  };

  function isTap({ identifier, clientX, clientY }: Touch, time: number) {
    const start = touchStarts.get(identifier);
    if (!start || time - start.time > LONGEST_TOUCH) return false;
    return Math.abs(clientX - start.x) <= LONGEST_MOVE && Math.abs(clientY - start.y) <= LONGEST_MOVE;
  }

  function forgetTouches(event: TouchEvent) {
    for (const { identifier } of event.changedTouches) touchStarts.delete(identifier);
    showReleased();
  }

  function showReleased() {
    setActive(touchStarts.size > 0);
  }

  return (element: HTMLElement | null) => {
    if (element === target) return;
    for (const [type, listener] of Object.entries(listeners)) {
      target?.removeEventListener(type, listener as EventListener);
      element?.addEventListener(type, listener as EventListener, { passive: true });
    }
    target = element;
  };
}
