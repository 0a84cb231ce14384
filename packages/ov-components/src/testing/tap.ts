import { centerOf, finger, mouse, type Place, painted } from "ov-components/testing/realInput";
import { sleep } from "ov-components/utils/sleep";
import { expect, vi } from "vitest";
import type { Locator } from "vitest/browser";

/** An element, or how to find it. */
type Target = Element | Locator | string | (() => Element | undefined);

/** Taps the target as soon as it exists, stands still and isn't covered. */
export async function tap(target: Target) {
  await finger.tap(await waitForPlace(target));
  await afterTap();
}

/** Clicks the target with the mouse as soon as the target exists, stands still and isn't covered. */
export async function click(target: Target) {
  await mouse.click(await waitForPlace(target));
  await afterTap();
}

/**
 * Waits until controls have handled a tap, which they do shortly after the touch has ended. Also advances fake timers.
 */
export async function afterTap() {
  await painted();
  if (vi.isFakeTimers()) vi.advanceTimersByTime(50);
  else await sleep(50);
}

/** Resolves with the centre of the target as soon as it exists, stands still and isn't covered. */
export async function waitForPlace(target: Target): Promise<Place> {
  let place: Place | undefined;
  const look = async () => {
    place = await findPlace(target);
    return place;
  };
  await expect.poll(look, { interval: 20 }).toBeDefined();
  return place as Place;
}

async function findPlace(target: Target): Promise<Place | undefined> {
  const element = findElement(target);
  if (!element) return;
  const before = centerOf(element);
  if (before.y < 0 || before.y > innerHeight) element.scrollIntoView({ block: "center" });
  await painted();
  const { x, y } = centerOf(element);
  const isStill = x === before.x && y === before.y;
  // Accepts any element of the same button, since the element that handles taps may cover the text.
  const control = element.closest("button") ?? element;
  // Checks 3 px above and below the centre too, since a finger isn't exact.
  const isFree = [-3, 0, 3].every((offset) => control.contains(document.elementFromPoint(x, y + offset)));
  if (isStill && isFree) return { x, y };
}

function findElement(target: Target) {
  if (typeof target === "string") return document.querySelector(target);
  if (typeof target === "function") return target();
  return target instanceof Element ? target : target.query();
}
