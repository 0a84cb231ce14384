/** Tests the built app in its residential edition. */
import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";
import { createHome } from "local_server/areas/buildings";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, inject, onTestFinished, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { iPhoneHost } from "./support/phoneHosts";
import { serveApp } from "./support/serveApp";
import { useServer } from "./support/useServer";

const app = await serveApp({ edition: "residential" });
// No time limit, because the build can take long on a busy machine.
beforeAll(() => app.built, 0);
afterAll(app.close);
useBrowser();
const server = await useServer();

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).last().tap();

test("the residential demo keeps the changes that the user makes to its devices", async () => {
  const { page, complaints } = await openApp({ app, server });
  const tile = (name: string) => page.locator('[data-component-name="DeviceTile"]', { hasText: name });
  await page.getByText("Explore Demo").tap();
  await press(page, "OK");
  await tile("Living Room Lights").getByText("Turn Off").tap();
  await tile("Living Room Lights").getByText("Turn On").waitFor();

  await page.getByText("Thermostat", { exact: true }).tap();
  await press(page, "Increase Heat Setpoint");
  await press(page, "Increase Heat Setpoint");
  await page.getByText("Changes saved successfully.").first().waitFor();
  await page.getByText("Settings", { exact: true }).tap();
  await page.getByText("Mode", { exact: true }).waitFor();
  // Only commercial thermostats have passcodes.
  expect(await page.getByText("Passcode").count()).toBe(0);
  await press(page, "Back");
  await press(page, "Back");
  await tile("Thermostat").getByText("72°").waitFor();

  await page.getByText("Hallway Motion Sensor").tap();
  await page.getByText("Battery: 75%").waitFor();
  await press(page, "Back");
  await press(page, "House Mode");
  await press(page, "Away");
  await tile("Living Room Lights").getByText("Turn On").waitFor();

  await page.getByText("Upstairs").tap();
  await tile("Master Bedroom Lights").waitFor();
  await tile("Master Bedroom Lock").waitFor();
  expect(complaints).toEqual([]);
});

test("the residential edition shows news and the schedule tutorial, and saves a changed schedule", async () => {
  server.work.duration = 0;
  const published = "2026-10-02T15:00:00Z";
  server.account.news = [{ headline: "Quieter nights", content: "", published, unread: true }];
  server.account.buildings = [createHome()];
  const { page, complaints } = await openApp({ app, server, signedIn: true });
  await page.getByText("Quieter nights").waitFor();
  await press(page, "close dialog");

  await page.getByText("Hallway").tap();
  await press(page, "Schedules");
  await page.waitForFunction(() =>
    [...document.querySelectorAll("video")].some((clip) => clip.currentTime > 0),
  );
  await press(page, "Page 5");
  await press(page, "Done");
  await page.getByRole("button", { name: "Monday, Wake" }).tap();
  await press(page, "up");
  await press(page, "Apply");
  await page.locator('[data-component-name="EditPeriod"]').waitFor({ state: "detached" });
  await press(page, "Apply");
  await page.getByText("Schedule saved.").first().waitFor();
  expect(server.findDevice(91).schedule?.days[4].periods[0].value).toEqual({ heat: 69, cool: 76 });
  expect(complaints).toEqual([]);
});

test("after the app is unlocked on an iPhone, voice control gets the home's devices and starts to listen", async () => {
  server.account.buildings = [createHome()];
  // The app offers voice control only with the production server. The test therefore uses the production server's
  // address, and `hostScript` redirects the requests to the local server.
  const { address } = server;
  Object.assign(server, { address: "https://api.orvela.example" });
  onTestFinished(() => void Object.assign(server, { address }));
  const stored = {
    ...server.admitPhone(),
    auth_type: "pin",
    pin_number: "4711",
    sonavik_on_startup: "true",
  };
  const hostScript = `
    ${iPhoneHost({ stored })}
    const heard = (window.heard = []);
    known.setCurrentSonavikHomeWithProfile = ({ encodedProfile }) => void heard.push(decodeURIComponent(encodedProfile));
    known.checkMicrophonePermissions = () => ({ status: "granted" });
    known.runSonavikListener = () => void heard.push("listen");
    const sendAnywhere = window.fetch;
    window.fetch = (url, init) =>
      sendAnywhere(String(url).replace("${server.address}", "${address}"), init);
  `;
  const { page, route } = await openApp({ app, query: "?platform=ios-wkwebview", hostScript });
  await expect.poll(route).toBe("/pin-entry/validate");
  await page.evaluate('Dispatch("VALIDATE_PIN", "4711")');
  const getHeard = () => page.evaluate<string[]>("heard");
  await expect.poll(getHeard).toEqual([expect.stringContaining("Hallway"), "listen"]);
});

test("the build of each edition leaves out what only the other one shows", async () => {
  /** Returns the names of the build's files and the code of the pages for devices. */
  async function describeBuild({ folder }: { folder: string }) {
    const assets = join(folder, "assets");
    const names = await readdir(assets);
    const pages = names.filter((name) => name.startsWith("DeviceDetailsPage"));
    return [...names, ...(await Promise.all(pages.map((name) => readFile(join(assets, name), "utf8"))))].join(
      " ",
    );
  }
  const [commercial, residential] = await Promise.all([inject("app"), app].map(describeBuild));
  for (const part of [/"ThermostatDetailsPage"/, /\bNewsDialog/, /\bedit-period.*mp4/]) {
    expect(commercial).not.toMatch(part);
    expect(residential).toMatch(part);
  }
  expect(commercial).toContain('"VantorDeviceDetailsPage"');
  expect(residential).not.toContain('"VantorDeviceDetailsPage"');
});
