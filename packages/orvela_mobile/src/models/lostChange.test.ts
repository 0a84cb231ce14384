import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { createCarrier } from "orvela_mobile/models/base_model";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { expect, onTestFinished, test, vi } from "vitest";

const run = prepareSignedInRun();

test("the message about lost answers stays until each of these changes has got through", async () => {
  const hide = vi.fn();
  Dispatch.on("HIDE_TOAST", hide);
  onTestFinished(() => void Dispatch.off("HIDE_TOAST", hide));
  const change = (method: string, path: string, name: string) =>
    createCarrier(path).fetch({ method, data: { name }, isReading: false });
  const house = run.getLocation().url() ?? "";
  const lists = `${house}/groups`;
  const toggle = (state: string) => change("POST", `${house}/operate?from=${state}`, "");

  run.server.misbehave(/^(PUT|POST)/, { answer: "drop" });
  await expect(change("PUT", house, "Shop")).rejects.toBeDefined();
  await expect(change("POST", lists, "Anna")).rejects.toBeDefined();
  await expect(toggle("open")).rejects.toBeDefined();
  run.server.behave();
  run.server.misbehave(/^(PUT|POST)/, { body: "{}" });
  await change("POST", lists, "Bea");
  await change("PUT", house, "Store");
  await toggle("closed");
  expect(hide).not.toHaveBeenCalled();
  await change("POST", lists, "Anna");
  expect(hide).toHaveBeenCalledOnce();
});
