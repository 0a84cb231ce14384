import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import { createClickExpectation } from "ov-components/utils/createClickExpectation";
import { cancelEnqueued, type EnqueueRef, enqueueIn } from "ov-components/utils/enqueueIn";
import {
  followPress,
  isTouchEvent,
  type Lift,
  type Point,
  pressPoint,
} from "ov-components/utils/followPress";
import { isMouseEcho } from "ov-components/utils/mouseEcho";
import { isScrollCatch } from "ov-components/utils/scrollCatch";
import { shieldFromSecondTap } from "ov-components/utils/shieldFromSecondTap";

/**
 * The delay in milliseconds until a press shows the pressed look. Before that, the press may turn out to be a scroll.
 */
const PRESSED_LOOK_DELAY = 20;
/**
 * The delay in milliseconds between a tap and the call of `onTap`. Without this delay, the browser's click for the
 * same touch would hit what `onTap` has opened.
 */
const DELIVERY_DELAY = 40;
const LONGEST_MOVE = 16;

export interface TapOptions {
  /** Called for each tap. Without this callback, taps only show the pressed look. */
  onTap?: () => void;
  /**
   * Returns the element on which the finger must be lifted for a tap, by default the pressed element. Needed if
   * another element may move under the finger during the press, such as the handle of a switch.
   */
  getLiftArea?: () => Element | null;
  /** Shows the pressed look without the usual short delay. */
  noDelay?: boolean;
  /**
   * Calls `onTap` synchronously within the user's input event, which browsers require for opening a window or playing
   * sound.
   */
  needsTrustedTap?: boolean;
  /**
   * Called after `onTap`. The pressed look stays until the returned promise settles, for example when another page
   * has opened.
   */
  holdActiveUntil?: () => Promise<unknown>;
}

/** Whether browsers send a click for this key. A click right after another key, such as Tab, is a screen reader's. */
const isTapKey = ({ key }: KeyboardEvent) => key === "Enter" || key === " ";

/** Recognises taps on an element by finger, mouse, keyboard and assistive technology. */
export function createTapTarget(getOptions: () => TapOptions, setActive: (active: boolean) => void) {
  let target: HTMLElement | null = null;
  let stopFollowing: (() => void) | undefined;
  let pressedLook: EnqueueRef;
  let pendingTap: { lift: Lift; delivery: EnqueueRef } | undefined;
  let pressedKey: string | undefined;
  let holding: Promise<unknown> | undefined;
  const { expectClick, isUnexpected } = createClickExpectation();

  const listeners = {
    touchstart: handlePress,
    mousedown: handlePress,
    keydown: handleKeyDown,
    keyup: handleKeyUp,
    click: handleClick,
  };

  function register(element: HTMLElement | null) {
    if (element === target) return;
    for (const [type, listener] of Object.entries(listeners)) {
      target?.removeEventListener(type, listener as EventListener);
      element?.addEventListener(type, listener as EventListener, { passive: !type.startsWith("key") });
    }
    target = element;
  }

  function dispose() {
    stopFollowing?.();
    stopFollowing = undefined;
    cancelEnqueued(pressedLook);
    cancelEnqueued(pendingTap?.delivery);
    pendingTap = undefined;
  }

  function handlePress(event: TouchEvent | MouseEvent) {
    const isSecondFinger = stopFollowing && isTouchEvent(event) && event.touches.length > 1;
    if (isSecondFinger || isDisabled()) return;
    const isIgnored = isTouchEvent(event) ? isScrollCatch(event) : event.button !== 0 || isMouseEcho(event);
    if (isIgnored) return;

    // Stops following the previous press. The browser doesn't report the release if, for example, a system dialog has
    // opened.
    stopFollowing?.();
    cancelEnqueued(pressedLook);

    const { noDelay, needsTrustedTap } = getOptions();
    if (noDelay || needsTrustedTap) setActive(true);
    else pressedLook = enqueueIn(() => setActive(true), PRESSED_LOOK_DELAY);

    const pressedAt = pressPoint(event);
    stopFollowing = followPress(event, (lift) => {
      stopFollowing = undefined;
      cancelEnqueued(pressedLook);
      if (lift && isTap(pressedAt, lift)) tap(lift);
      else setActive(holding !== undefined);
    });
  }

  function isTap(pressedAt: Point, liftedAt: Point) {
    const distance = Math.hypot(liftedAt.x - pressedAt.x, liftedAt.y - pressedAt.y);
    return distance < LONGEST_MOVE && isAt(liftedAt);
  }

  function tap(lift: Lift) {
    expectClick();
    if (getOptions().needsTrustedTap) {
      deliver(lift);
      return;
    }
    if (pendingTap) {
      if (lift.time - pendingTap.lift.time < DELIVERY_DELAY) return;
      // Calls `onTap` for the previous tap now, since the page was too busy to do so in time. The new tap counts too,
      // unless `onTap` has opened something that covers the target.
      deliverPendingTap();
      if (!isAt(lift)) return;
    }
    pendingTap = { lift, delivery: enqueueIn(deliverPendingTap, DELIVERY_DELAY) };
  }

  function deliverPendingTap() {
    const tap = pendingTap;
    cancelEnqueued(tap?.delivery);
    pendingTap = undefined;
    deliver(tap?.lift);
  }

  function deliver(place?: Point) {
    // Ignores the tap if the previous tap has disabled the control.
    if (isDisabled()) {
      setActive(false);
      return;
    }
    batchViewUpdates(() => {
      const { onTap, holdActiveUntil } = getOptions();
      holding = undefined;
      try {
        onTap?.();
        if (holdActiveUntil) hold(holdActiveUntil());
      } finally {
        setActive(holding !== undefined);
      }
    });
    // Blocks a quick second tap at the same place. The second tap would hit what the first tap has opened, or a menu
    // that is still closing.
    if (place && (holding || !isAt(place))) shieldFromSecondTap(place);
  }

  function isAt({ x, y }: Point) {
    const area = getOptions().getLiftArea?.() ?? target;
    return area?.contains(document.elementFromPoint(x, y)) ?? false;
  }

  function hold(promise: Promise<unknown>) {
    const release = () => {
      if (holding !== promise) return;
      holding = undefined;
      setActive(false);
    };
    holding = promise;
    promise.then(release, release);
  }

  function handleKeyDown(event: KeyboardEvent) {
    if (isTapKey(event)) expectClick();
    pressedKey = event.target === target ? event.key : undefined;
    // Keeps Space from scrolling the page, which it does on elements other than buttons and inputs.
    if (pressedKey === " " && !target?.matches("button, input")) event.preventDefault();
  }

  function handleKeyUp(event: KeyboardEvent) {
    // Ignores the release of a key that was pressed on another element. That press may have moved the focus to this
    // element.
    const isWholePress = event.target === target && event.key === pressedKey;
    pressedKey = undefined;
    if (!isTapKey(event)) return;
    expectClick();
    if (isWholePress) deliver();
  }

  /** Handles the clicks of screen readers and voice control, which come without a press. */
  function handleClick(event: MouseEvent) {
    if (isUnexpected(event)) deliver();
  }

  function isDisabled() {
    return target?.matches(":disabled") ?? true;
  }

  return { register, dispose };
}
