import { http } from "orvela_mobile/http/client";
import { PlatformInterface } from "orvela_mobile/platform";
import { expect, test } from "vitest";
import { AutomationCollection } from "./automation_collection";

const record = (href: string, more?: object) => ({ enabled: true, ...more, _links: { self: { href } } });

function makeAutomations(...hrefs: string[]) {
  const automations = new AutomationCollection();
  automations.set(
    hrefs.map((href) => record(href)),
    { parse: true },
  );
  return [...automations];
}

test("the phone stores which automations the dashboard shows", () => {
  const [first, second] = makeAutomations("houses/1/automations/31?full=1", "houses/1/automations/32?full=1");
  expect(first.get("shownOnDashboard")).toBe(false);
  first.set("shownOnDashboard", true);
  expect(PlatformInterface.getStoredValue("dashboard_automations_31")).toBe("true");
  expect(second.get("shownOnDashboard")).toBe(false);

  const [again] = makeAutomations("houses/2/automations/31");
  expect(again.get("shownOnDashboard")).toBe(true);
});

test("`save` sends the name and whether the automation is enabled, and reads both from the reply", async () => {
  let body = "";
  http.answerDelay = 0;
  const id = http.intercept({
    url: "automations/5",
    method: "PUT",
    reply: ({ data }) => {
      body = String(data);
      return body;
    },
  });
  const [automation] = makeAutomations("automations/5");
  for (const enabled of [false, true]) {
    await automation.save({ name: "Night", enabled });
    expect(JSON.parse(body)).toEqual({ name: "Night", enabled: String(enabled) });
    expect(automation.get("enabled")).toBe(enabled);
  }
  http.clearIntercept(id);
});
