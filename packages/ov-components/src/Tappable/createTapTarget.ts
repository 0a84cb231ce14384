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

/** In milliseconds. The pressed look appears only after this time, since a press may turn out to be a scroll. */
const PRESSED_LOOK_DELAY = 20;
/**
 * In milliseconds. `onTap` is called only after this time, because the browser's click for the same touch would
 * otherwise hit what the tap has opened.
 */
const DELIVERY_DELAY = 40;
const LONGEST_MOVE = 16;

export interface TapOptions {
  /** Without it, taps only show the pressed look. */
  onTap?: () => void;
  /**
   * Returns the element in which the finger must be lifted for a tap, by default the target. Needed if another element
   * may move over the target meanwhile, such as the handle of a switch.
   */
  getLiftArea?: () => Element | null;
  /** Shows the pressed look at once. */
  noDelay?: boolean;
  /**
   * Calls `onTap` synchronously within the user's input event, which browsers require for opening a window or playing
   * sound.
   */
  needsTrustedTap?: boolean;
  /** Called after `onTap`. The pressed look stays until its promise settles, such as until another page has opened. */
  holdActiveUntil?: () => Promise<unknown>;
}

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

    // The release of the previous press may be missing, for example because a system dialog has opened.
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
      // The page was too busy to handle the first tap in time. Both taps count, unless the first has opened something
      // that covers the target.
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
    // The previous tap may have disabled the control meanwhile.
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
    // A quick second tap must not hit what the first one has opened, nor a menu that is still closing.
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
    expectClick();
    pressedKey = event.target === target ? event.key : undefined;
    // On other elements than buttons and inputs, Space would scroll the page.
    if (pressedKey === " " && !target?.matches("button, input")) event.preventDefault();
  }

  function handleKeyUp(event: KeyboardEvent) {
    expectClick();
    // A key that was pressed on another element may have moved the focus here, and must not tap this one.
    const isWholePress = event.target === target && event.key === pressedKey;
    pressedKey = undefined;
    if (isWholePress && (event.key === "Enter" || event.key === " ")) deliver();
  }

  /** Screen readers and voice control send a click without a press. */
  function handleClick(event: MouseEvent) {
    if (isUnexpected(event)) deliver();
  }

  function isDisabled() {
    return target?.matches(":disabled") ?? true;
  }

  return { register, dispose };
}
