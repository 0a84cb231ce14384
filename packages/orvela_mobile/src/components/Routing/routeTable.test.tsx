import { activeScheduleOf } from "local_server/devices/schedule";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, type LocationStateForRoute, type RoutePath } from "orvela_mobile/history";
import { Automation } from "orvela_mobile/models/automation";
import type { Device } from "orvela_mobile/models/device";
import { Enrollable } from "orvela_mobile/models/enrollable";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { AccessCode } from "orvela_mobile/models/mixins/device_features";
import { makeSchedule } from "orvela_mobile/models/mixins/device_features/schedule";
import { Schema } from "orvela_mobile/models/schema";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { appRoutes, signedOutRoutes } from "./routeTable";

const { server, open } = startSignedInApp();

const SCREENS = [
  [390, 844],
  [1280, 800],
];
const schema = new Schema({ title: "Edit", fields: [{ name: "name", type: "text" }] }, { parse: true });
const isShown = () => document.querySelector("main:not([data-component-prop-name=Loading])") !== null;

/** The path of a page that these tests leave out, since its video needs a real network connection. */
const LIVE_PICTURE = "/app/video-feed";

type AppPath = Exclude<
  Extract<RoutePath, `/app/${string}`>,
  `${string}wizard${string}` | typeof LIVE_PICTURE
>;
type ArgumentName<State> = undefined extends State ? never : keyof State;
/** An object with a sample value for every argument of every page. The compiler reports missing arguments. */
type SampleState = Record<
  "challengeSchema" | { [Path in AppPath]: ArgumentName<LocationStateForRoute<Path>> }[AppPath],
  unknown
>;

/** Sample values for all page arguments. Each page uses those that it needs. */
function sampleState(path: string): SampleState {
  const building = Store.appState?.currentLocation;
  const findDevice = (isIt: (device: Device) => boolean) => building?.get("devices").find(isIt);
  const needsLock = /(user|temporary)-code/.test(path);
  return {
    automation: new Automation({ name: "Night" }, { parse: true }),
    building,
    device: findDevice((device) => !needsLock || device.hasFeature(AccessCode)),
    enrollable: new Enrollable({ name: "Thermostat" }, { parse: true }),
    giValue: { sensor_id: 1, label: "Freezer" },
    group: findDevice((device) => device.isGroup()),
    index: 0,
    onCommitted: () => {},
    onDeleted: () => {},
    phone: Store.session?.get("phones").at(0),
    schedule: makeSchedule(activeScheduleOf(server.findDevice(11)), {}),
    schema,
    challengeSchema: schema,
    editSchema: schema,
    enrollableSchema: schema,
  };
}

const paths = [...signedOutRoutes, ...appRoutes]
  .map(({ path }) => path)
  .filter((path) => path !== LIVE_PICTURE);

test.each(paths)("%s opens on phones and desktops, in light and in dark mode", async (path) => {
  const { account } = server;
  account.resetCodes.set("pear-9", account);
  await open();
  setValueAtPath("resetPasswordCode", "pear-9");
  setValueAtPath("transferAccountCode", account.transferCode);
  for (const [width, height] of SCREENS) {
    await page.viewport(width, height);
    for (const isDark of [false, true]) {
      LocalSettings.setDarkMode(isDark);
      (clearHistoryAndPush as (path: RoutePath, state: unknown) => void)(path, sampleState(path));
      await expect.poll(isShown).toBe(true);
      expect(document.body.style.filter).toBe(isDark ? "invert(100%) hue-rotate(180deg)" : "");
    }
  }
});
