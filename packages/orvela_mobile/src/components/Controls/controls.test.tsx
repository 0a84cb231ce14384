import { type Feature, feature } from "local_server/devices/device";
import { receiveMessages } from "orvela_mobile/components/Toaster/addMessage";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { centerOf, finger } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { beforeEach, expect, test } from "vitest";

const { server, open } = startSignedInApp();

/** Shown as toasts they would lie over the controls. */
const messages: string[] = [];
beforeEach(() => {
  receiveMessages((message) => messages.push(message));
});

type Place = "tile" | "page";
type Operation = (control: Element) => Promise<void>;

/** The tile of a device, or what its page shows of it. */
const getScope = (place: Place, name: string) =>
  place === "tile" ? find('[data-component-name="DeviceTile"]', name) : find("main");

const getStatus = (scope?: HTMLElement) =>
  scope?.dataset.status ?? scope?.querySelector('[data-component-status="primary"]')?.textContent;

/** Labels, sides and levels of all that can be operated. */
const readControls = (scope?: HTMLElement) =>
  [...(scope?.querySelectorAll(`${CONTROL} button, ${CONTROL} [role]`) ?? [])].map(
    ({ ariaValueText, ariaChecked, ariaLabel, textContent }) =>
      [ariaLabel ?? textContent, ariaChecked ?? ariaValueText].join(" "),
  );
const CONTROL =
  ':is([data-component-name="TileControlWrapper"], [data-component-name="DetailsControlsWrapper"])';

const press =
  (label: string): Operation =>
  (scope) =>
    tap(() => {
      const buttons = [...scope.querySelectorAll<HTMLElement>(`${CONTROL} button`)];
      return buttons.find(({ ariaLabel, textContent }) => (ariaLabel ?? textContent) === label);
    });

const slide: Operation = async (scope) => {
  const handle = scope.querySelector(`${CONTROL} [role="checkbox"]`) as HTMLElement;
  handle.scrollIntoView({ block: "center" });
  // It may still be on its way back.
  await Promise.all(handle.getAnimations().map(({ finished }) => finished));
  const start = centerOf(handle);
  const way = (handle.parentElement?.offsetWidth ?? 0) * (handle.ariaChecked === "true" ? -1 : 1);
  await finger.down(start);
  for (const part of [0.2, 0.4, 0.6, 0.8]) await finger.move({ ...start, x: start.x + part * way });
  await finger.up();
};

const pressEndOfBar: Operation = async (scope) => {
  const bar = scope.querySelector(`${CONTROL} [data-component-name="Slider"]`) as HTMLElement;
  bar.scrollIntoView({ block: "center" });
  await finger.tap({ x: bar.getBoundingClientRect().right - 11, y: centerOf(bar).y });
};

const controls: [name: string, device: string, operate: Operation, before: string, after: string][] = [
  ["ActionButtons", "Scenes", press("Night"), "Day", "Night"],
  ["ActivateLockButton", "Delivery Gate", press("Activate"), "Locked", "Unlocked"],
  ["Alarm", "Stock Room Alarm", press("Turn On"), "Off", "On"],
  ["Barrier", "Loading Dock", slide, "Closed", "Open"],
  ["Dimmer", "Lobby Lights", pressEndOfBar, "Level: 60%", "Level: 99%"],
  ["Fan", "Ceiling Fan", pressEndOfBar, "Low", "High"],
  ["LockAndUnlock", "Front Door", slide, "Locked", "Unlocked"],
  ["NestStructure", "Manager's Apartment", press("Set Away"), "Home", "Away"],
  ["Speaker", "Lobby Speaker", press("Play"), "Paused", "Morning"],
  ["Switch", "Store Sign", press("Turn Off"), "On", "Off"],
  ["Switch of an old record", "Storage Light", press("Turn On"), "Off", "On"],
  ["Valve", "Main Water Valve", press("Close"), "Open", "Closed"],
  ["WindowShadeSetPercentOpen", "Window Shades", pressEndOfBar, "40% open", "100% open"],
];

const troubles = [
  ["out of reach", "drop", ""],
  ["refused", { error: 422, message: "It is jammed." }, "It is jammed."],
  ["disconnected", undefined, "device did not respond"],
] as const;

const lostConnection = feature("connection", { is_connected: false });

const cases = controls.flatMap((control) =>
  (["tile", "page"] as const).map((place) => [place, ...control] as const),
);

test.each(cases)("on a %s: %s", async (place, _, name, operate, before, after) => {
  await open(...(place === "page" ? [name] : []));
  const scope = () => getScope(place, name);
  const isIdle = () => scope()?.ariaBusy !== "true" && !find('[data-component-name="SpinnerOverlay"]');
  await expect.poll(() => getStatus(scope())).toBe(before);
  const initialControls = readControls(scope());
  const device = server.account.buildings[0].devices.find((each) => each.name === name) as {
    features: Feature[];
  };
  const { features } = device;
  const isAction = /^POST .*\/mobile\/devices\/\d+\/./;
  const countActions = () =>
    server.requests.filter(({ method, path }) => isAction.test(`${method} ${path}`)).length;

  for (const [, misbehaviour, message] of troubles) {
    if (misbehaviour) server.misbehave(isAction, misbehaviour);
    else device.features = [...features.filter(({ name }) => name !== "connection"), lostConnection];
    server.requests.length = 0;
    await operate(scope() as Element);
    await expect.poll(countActions).toBe(1);
    await expect.poll(() => messages.splice(0)).toEqual([expect.stringContaining(message)]);
    await expect.poll(isIdle).toBe(true);
    expect(getStatus(scope())).toBe(before);
    await expect.poll(() => readControls(scope())).toEqual(initialControls);
    server.behave();
    device.features = features;
  }

  server.requests.length = 0;
  const goOn = server.misbehave(isAction, "held");
  await operate(scope() as Element);
  await expect.poll(countActions).toBe(1);
  expect(getStatus(scope())).toBe(before);
  goOn();
  await expect.poll(() => getStatus(scope())).toBe(after);
  await expect.poll(isIdle).toBe(true);

  const finalControls = readControls(scope());
  if (place === "page") history.goBack();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => getStatus(getScope("tile", name))).toBe(after);
  if (place === "tile") expect(readControls(getScope("tile", name))).toEqual(finalControls);
});
