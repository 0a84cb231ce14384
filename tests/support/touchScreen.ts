import type { Page } from "playwright-core";

type Place = { x: number; y: number };

/** Touches the screen with one or more fingers, moves them to each of the given places in turn, then lifts them. */
export async function touchScreen(page: Page, ...steps: Place[][]) {
  const screen = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", places: Place[] = []) =>
    screen.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: places.map((place, id) => ({ ...place, id })),
    });
  const [start, ...moves] = steps;
  await touch("touchStart", start);
  for (const places of moves) await touch("touchMove", places);
  await touch("touchEnd");
  await screen.detach();
}
