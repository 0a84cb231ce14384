import { http } from "orvela_mobile/http/client";
import { expect, test } from "vitest";
import { AlertCollection } from "./alert_collection";

test("alerts are only acknowledged and cleared with the server's links", async () => {
  const requests: string[] = [];
  http.answerDelay = 0;
  const answers = ["POST", "DELETE"].map((method) =>
    http.intercept({
      url: /./,
      method,
      reply: ({ url }) => {
        requests.push(`${method} ${url}`);
        return "{}";
      },
    }),
  );
  const alerts = new AlertCollection();
  await expect(alerts.acknowledgeAll()).rejects.toThrow("did not send");
  const items = [{ id: 1, _links: { clear: { href: "alerts/1", method: "DELETE" } } }];
  alerts.set(
    { items, _links: { acknowledge: { href: "seen" }, clear_all: { href: "clear" } } },
    { parse: true },
  );
  await alerts.acknowledgeAll();
  await alerts.first()?.clear();
  await alerts.clearAll();
  expect(requests).toEqual(["POST seen", "DELETE alerts/1", "POST clear"]);
  for (const id of answers) http.clearIntercept(id);
});
