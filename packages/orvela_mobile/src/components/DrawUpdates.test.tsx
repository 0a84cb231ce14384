import { Emitter } from "orvela_mobile/framework/emitter";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import { DrawUpdates } from "./DrawUpdates";

test("the developer setting highlights an element when its model raises an event", async () => {
  const setting = vi.spyOn(LocalSettings, "getDrawUpdates").mockReturnValue(true);
  const model = new Emitter();
  const tile = document.createElement("div");
  const root = createRoot(document.createElement("div"));
  flushSync(() =>
    root.render(<DrawUpdates listenTo={model} events={["change"]} getNodeToStyle={() => tile} />),
  );

  await expect.poll(() => model.trigger("change") && tile.style.boxShadow).toContain("red");
  await expect.poll(() => tile.style.boxShadow).toBe("");
  setting.mockReturnValue(false);
  model.trigger("change");
  expect(tile.style.boxShadow).toBe("");
  root.unmount();
  setting.mockRestore();
});
