import { type Feature, feature } from "local_server/devices/device";
import { receiveMessages } from "orvela_mobile/components/Toaster/addMessage";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { centerOf, finger, mouse, type Place } from "ov-components/testing/realInput";
import { waitForPlace } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { beforeEach, expect, test } from "vitest";

const { server, open } = startSignedInApp();

/** Messages are collected instead of shown, since toasts would cover the controls. */
const messages: string[] = [];
beforeEach(() => {
  receiveMessages((message) => messages.push(message));
});

type Screen = "tile" | "page";

/** The tile of a device, or the content of its page. */
const getScope = (screen: Screen, name: string) =>
  screen === "tile" ? find('[data-component-name="DeviceTile"]', name) : find("main");

const getStatus = (scope?: HTMLElement) =>
  scope?.dataset.status ?? scope?.querySelector('[data-component-status="primary"]')?.textContent;

const CONTROL =
  ':is([data-component-name="TileControlWrapper"], [data-component-name="DetailsControlsWrapper"])';
const listControls = (scope?: HTMLElement) => [
  ...(scope?.querySelectorAll<HTMLElement>(`${CONTROL} button, ${CONTROL} [role]`) ?? []),
];

/** Returns the labels and values of all controls on a tile or page. */
const readControls = (scope?: HTMLElement) =>
  listControls(scope).map(({ ariaValueText, ariaChecked, ariaLabel, textContent }) =>
    [ariaLabel ?? textContent, ariaChecked ?? ariaValueText].join(" "),
  );

/** Simulates the input: touches on tiles, and the mouse on pages. */
const hands = {
  tile: {
    press: finger.tap,
    async drag(from: Place, to: Place) {
      await finger.down(from);
      for (const part of [0.25, 0.5, 0.75, 1]) {
        await finger.move({ ...from, x: from.x + part * (to.x - from.x) });
      }
      await finger.up();
    },
  },
  page: { press: mouse.click, drag: mouse.drag },
};

type Operation = (hand: (typeof hands)[Screen], scope?: HTMLElement) => Promise<void>;

const press =
  (label: string): Operation =>
  async (hand, scope) => {
    const isIt = ({ ariaLabel, textContent }: Element) => (ariaLabel ?? textContent) === label;
    await hand.press(await waitForPlace(() => listControls(scope).find(isIt)));
  };

const slide: Operation = async (hand, scope) => {
  const handle = scope?.querySelector(`${CONTROL} [role="checkbox"]`) as HTMLElement;
  // Waits until the switch's handle has stopped moving.
  await Promise.all(handle.getAnimations().map(({ finished }) => finished));
  const from = await waitForPlace(handle);
  const way = 0.8 * (handle.parentElement?.offsetWidth ?? 0);
  await hand.drag(from, { ...from, x: from.x + (handle.ariaChecked === "true" ? -way : way) });
};

const pressEndOfBar: Operation = async (hand, scope) => {
  const bar = scope?.querySelector(`${CONTROL} [data-component-name="Slider"]`) as HTMLElement;
  const { y } = await waitForPlace(bar);
  await hand.press({ x: bar.getBoundingClientRect().right - 11, y });
};

/** Waits, since the app ignores mouse events for a second after a touch. */
const untilMouseCounts = () => sleep(1000);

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

const isAction = /^POST .*\/mobile\/devices\/\d+\/./;
const countActions = () =>
  server.requests.filter(({ method, path }) => isAction.test(`${method} ${path}`)).length;

const lostConnection = feature("connection", { is_connected: false });

const cases = controls.flatMap((control) =>
  (["tile", "page"] as const).map((screen) => [screen, ...control] as const),
);

test.each(cases)("on a %s, %s shows success and failure", async (screen, _, name, operate, before, after) => {
  await open(...(screen === "page" ? [name] : []));
  if (screen === "page") await untilMouseCounts();
  const scope = () => getScope(screen, name);
  const isIdle = () => scope()?.ariaBusy !== "true" && !find('[data-component-name="SpinnerOverlay"]');
  await expect.poll(() => getStatus(scope())).toBe(before);
  await expect.poll(() => readControls(scope())).not.toEqual([]);
  const initialControls = readControls(scope());
  const device = server.account.buildings[0].devices.find((each) => each.name === name) as {
    features: Feature[];
  };
  const { features } = device;

  for (const [, misbehaviour, message] of troubles) {
    if (misbehaviour) server.misbehave(isAction, misbehaviour);
    else device.features = [...features.filter(({ name }) => name !== "connection"), lostConnection];
    server.requests.length = 0;
    await operate(hands[screen], scope());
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
  await operate(hands[screen], scope());
  await expect.poll(countActions).toBe(1);
  expect(getStatus(scope())).toBe(before);
  goOn();
  await expect.poll(() => getStatus(scope())).toBe(after);
  await expect.poll(isIdle).toBe(true);

  const finalControls = readControls(scope());
  if (screen === "page") history.goBack();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => getStatus(getScope("tile", name))).toBe(after);
  if (screen === "tile") expect(readControls(getScope("tile", name))).toEqual(finalControls);
});

test("a door that is opening is shown as busy on its page and its tile, and can't be operated", async () => {
  await open("Loading Dock");
  const goOn = server.misbehave(isAction, "held");
  await slide(hands.tile, getScope("page", ""));
  await expect.poll(() => readControls(find("main"))).toEqual(["Opening… false"]);
  history.goBack();
  const tile = () => getScope("tile", "Loading Dock");
  await expect.poll(() => tile()?.ariaBusy).toBe("true");
  const handle = centerOf(tile()?.querySelector(`${CONTROL} [role="checkbox"]`) as HTMLElement);
  await hands.tile.drag(handle, { ...handle, x: handle.x + 200 });
  goOn();
  await expect.poll(() => readControls(tile())).toEqual(["Closed false"]);
  expect([getStatus(tile()), countActions()]).toEqual(["Open", 1]);
});

test.each([
  ["Delivery Gate", "Lock", "Activate"],
  ["Scenes", "Lock", "Unlock"],
])("%s: a second tap on %s doesn't press the %s that has taken its place", async (name, first, second) => {
  for (const { fields } of server.findDevice(32).features) {
    Object.assign(fields, { is_locked: false, is_activatable: false });
  }
  const [scenes] = server.findDevice(44).features;
  const offer = (text: string, run: () => void) => {
    scenes.actions = { [text]: { link: { button_text: text }, run } };
  };
  offer("Lock", () => offer("Unlock", () => {}));
  await open();
  const tile = () => getScope("tile", name);
  await expect.poll(() => readControls(tile())).not.toEqual([]);
  await press(first)(hands.tile, tile());
  const findSecond = () => listControls(tile()).find(({ textContent }) => textContent === second);
  await expect.poll(findSecond, { interval: 10 }).toBeDefined();
  // Clicks without a finger, whose tap could come too late on a busy machine.
  findSecond()?.click();
  await sleep(300);
  expect(countActions()).toBe(1);
});

test("the siren of a gate can be silenced right after the gate was locked", async () => {
  const gate = server.findDevice(32);
  gate.features.push(...server.findDevice(38).features);
  for (const { fields } of gate.features) {
    Object.assign(fields, { is_locked: false, is_activatable: false, status: "on" });
  }
  await open("Delivery Gate");
  for (const [shown, label] of [
    ["Lock", "Lock"],
    ["Activate", "Turn Off"],
  ]) {
    await expect.poll(() => readControls(find("main")).join(), { interval: 10 }).toContain(shown);
    await press(label)(hands.tile, find("main"));
  }
  await expect.poll(countActions).toBe(2);
});
