import { BackButtonListener, BackButtonResponder } from "ov-components/BackButtonResponder";
import { Popover } from "ov-components/Popover";
import { draw } from "ov-components/testing/draw";
import { finger, pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";

const find = (selector: string) => document.querySelector(selector) as HTMLElement;

/** Renders a button with a popover on a page that handles taps and presses of the Back button itself. */
function drawPopover() {
  const backButtonListener = new BackButtonListener();
  BackButtonListener.setSingleton(backButtonListener);
  backButtonListener.startListening();
  const heard: string[] = [];
  const hear = (what: string) => () => {
    heard.push(what);
    return { handled: true };
  };

  const view = (open: boolean) => (
    <div style={{ height: 500 }} onPointerDown={hear("page tapped")}>
      <BackButtonResponder onPressed={hear("page left")} />
      <button type="button" id="anchor" style={{ margin: 50, width: 100, height: 40 }}>
        Mode
      </button>
      <input id="other" />
      <Popover
        open={open}
        onRequestClose={() => {
          heard.push("close");
          drawn.redraw(view(false));
        }}
        arrowPosition="topLeft"
        getTargetRect={() => document.getElementById("anchor")?.getBoundingClientRect() ?? null}
      >
        <button type="button" id="away" style={{ width: 200, height: 80 }}>
          Away
        </button>
      </Popover>
    </div>
  );
  const drawn = draw(view(false));
  find("#anchor").focus();
  drawn.redraw(view(true));
  return heard;
}

test("the panel opens under its anchor and takes the focus", async () => {
  drawPopover();
  await expect.poll(() => document.activeElement?.contains(find("#away"))).toBe(true);
  const anchor = find("#anchor").getBoundingClientRect();
  await expect
    .poll(() => find("#away").getBoundingClientRect())
    .toMatchObject({ left: anchor.left, top: anchor.bottom + 6, width: 200 });
});

test.each<[string, () => Promise<unknown>]>([
  ["a tap elsewhere", () => finger.tap({ x: 300, y: 400 })],
  ["Escape", () => pressKey("Escape")],
  ["focusing another field", async () => find("#other").focus()],
])("%s closes only the popover, and the focus returns to its anchor", async (_case, act) => {
  const heard = drawPopover();
  await expect.poll(() => document.activeElement?.contains(find("#away"))).toBe(true);
  await tap("#away");
  expect(heard).toEqual([]);

  await act();
  await expect.poll(() => heard).toEqual(["close"]);
  await expect.poll(() => document.activeElement).toBe(find("#anchor"));
  await expect.poll(() => find("#away")).toBeNull();

  await finger.tap({ x: 300, y: 400 });
  expect(heard).toEqual(["close", "page tapped"]);
});
