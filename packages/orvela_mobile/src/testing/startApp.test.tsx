import { LocalSettings } from "orvela_mobile/models/local_settings";
import { find } from "ov-components/testing/find";
import { expect, test } from "vitest";
import { startSignedInApp } from "./startApp";

const { server, open } = startSignedInApp();
const tile = () => find('[data-component-name="DeviceTile"]', "Sales Floor")?.textContent;

test("a change that the server pushes is shown at once", async () => {
  LocalSettings.setEventStreamingEnabled(true);
  await open();
  await expect.poll(() => server.streams.size).toBe(1);
  server.setTemperature(11, 65);
  server.push(11);
  await expect.poll(tile).toContain("65°");
});

test("the app and the local server are reset before each test", async () => {
  await open();
  expect(tile()).toContain("73°");
  expect(server.streams.size).toBe(0);
  expect(server.requests.map(({ method, path }) => `${method} ${path}`)).toContain("GET /mobile/houses/1");
  expect(server.requests.filter(({ method }) => method === "DELETE")).toEqual([]);
});
