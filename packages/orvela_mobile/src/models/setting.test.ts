import { http } from "orvela_mobile/http/client";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Device } from "./device";
import { Setting } from "./setting";

const answers: number[] = [];
beforeEach(() => {
  http.answerDelay = 0;
});
afterEach(() => {
  for (const id of answers.splice(0)) http.clearIntercept(id);
});

const record = {
  title: "Hold",
  current_value: 1,
  values: [1, 2],
  labels: ["Two hours", "Until noon"],
  _links: { self: { href: "settings/9" } },
};

test.each([
  { behaviour: "it stays, since the device has adopted it", valueAfterwards: "2", failure: undefined },
  {
    behaviour: "it is undone, since the device has kept the old value",
    valueAfterwards: 1,
    failure: "Failed to change Hold to Until noon",
  },
  {
    behaviour: "it is undone, since the request has failed",
    valueAfterwards: undefined,
    failure: "Failed to change Hold to Until noon",
  },
])("a change is shown at once, and then: $behaviour", async ({ valueAfterwards, failure }) => {
  const setting = new Setting(record, { parse: true });
  const device = new Device({ _links: { self: { href: "devices/1" } } }, { parse: true });
  device.on("sync", () => setting.set(setting.parse({ ...record, current_value: valueAfterwards ?? 1 })));
  let body: unknown;
  answers.push(
    http.intercept({ url: "devices/1", reply: '{"_links":{}}' }),
    http.intercept({
      url: "settings/9",
      method: "POST",
      reply: ({ data }) => {
        body = JSON.parse(String(data));
        if (valueAfterwards === undefined) throw new Error("no connection");
        return "{}";
      },
    }),
  );

  const saving = setting.saveValue(2, device, ["a"]);
  expect(setting.get("value")).toBe(2);
  if (failure) await expect(saving).rejects.toThrow(failure);
  else await saving;
  expect(body).toEqual({ value: "2", ids: ["a"] });
  expect(setting.get("value")).toBe(valueAfterwards ?? 1);
});

test("a value finds its label even if its type differs, and is its own label if there is none", () => {
  const setting = new Setting(record, { parse: true });
  expect(setting.getDescriptionsForChange("2").past).toBe("Changed Hold to Until noon");
  expect(setting.getDescriptionsForChange(5).presentParticiple).toBe("Changing Hold to 5");
  const toggle = { ...record, values: [true, false], labels: ["On", "Off"], current_value: "false" };
  expect(new Setting(toggle, { parse: true }).getValueName()).toBe("Off");
});
