/**
 * Two phones with one account are used at random while the server is slow, refuses requests, or loses requests and
 * answers. In the end both phones must show the same as a newly started phone, and each device must have the state
 * that was chosen most recently.
 *
 * `SEED=7 MINUTES=10 npx vitest run two_phones` uses another seed and runs longer.
 */
import { setTimeout as sleep } from "node:timers/promises";
import { without, xor } from "es-toolkit";
import type { Misbehaviour } from "local_server/misbehaviour";
import { createDice } from "ov-components/testing/createDice";
import type { Locator, Page } from "playwright-core";
import { expect, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { touchScreen } from "./support/touchScreen";
import { useServer } from "./support/useServer";

const { SEED = "1", MINUTES = "0.1" } = process.env;
const DURATION = Number(MINUTES) * 60_000;

useBrowser();
const server = await useServer();
const { below, pick } = createDice(Number(SEED));

/** The actions since the previous check, which are printed if the next check fails. */
const log: string[] = [];

const troubles: (Misbehaviour | undefined)[] = [
  undefined,
  { late: 700 },
  { answer: { late: 700 } },
  { error: 422 },
  "drop",
  { answer: "drop" },
];

/** An action on a device. Resolves with the text that the device's tile must show afterwards, if there is one. */
type Deed = (place: Locator) => Promise<string | undefined>;

/** Presses a random button. `outcomes` maps the names of the possible buttons to the tile's text after the press. */
const press =
  (outcomes: Record<string, string>): Deed =>
  async (place) => {
    const buttons = place.getByRole("button", { name: new RegExp(`^(${Object.keys(outcomes).join("|")})$`) });
    // Waits until nothing covers the button. Its text may change until then, and takes no tap right after a change.
    await buttons.first().tap({ trial: true });
    await place.page().waitForTimeout(600);
    const button = pick(await buttons.all());
    const name = await button.textContent();
    await button.tap();
    return outcomes[name ?? ""];
  };

const slide: Deed = async (place) => {
  const position = { x: below(100), y: 10 };
  await place.locator("[data-component-name=SliderPresenter]").first().tap({ position });
  return (await place.getByRole("slider").first().getAttribute("aria-valuetext")) ?? undefined;
};

const slideToUnlock: Deed = async (place) => {
  const track = place.locator("[data-component-name=SlideToUnlock]");
  await track.tap({ trial: true });
  const isLocked = await track.getByRole("checkbox").isChecked();
  const { x = 0, y = 0, width = 0 } = (await track.boundingBox()) ?? {};
  const at = (share: number) => [{ x: x + width * (isLocked ? 1 - share : share), y: y + 10 }];
  await touchScreen(place.page(), at(0.1), at(0.3), at(0.6), at(0.9));
  return isLocked ? "Unlocked" : "Locked";
};

const turn: Deed = async (place) => {
  const setpoint = place.getByRole("button", { name: /HEAT|COOL/ }).last();
  if (await setpoint.isVisible()) await setpoint.tap();
  const [name, step] = pick([["up", 1] as const, ["down", -1] as const]);
  const button = place.getByRole("button", { name, exact: true }).last();
  await button.tap({ trial: true });
  const value = (await place.textContent())?.match(/\d+(?=°)/g)?.at(-1);
  await button.tap();
  return `${Number(value) + step}°`;
};

const findDialog = (place: Locator) => place.page().locator("[data-component-name=Dialog]");

const choose =
  (menu: string, outcomes: Record<string, string>): Deed =>
  async (place) => {
    await place.getByRole("button", { name: menu }).tap();
    return press(outcomes)(findDialog(place));
  };

/** Chooses a random option, and "No" when the app asks whether to apply the option to other thermostats too. */
const chooseForOne =
  (...choice: Parameters<typeof choose>): Deed =>
  async (place) => {
    const outcome = await choose(...choice)(place);
    await findDialog(place).getByText("No", { exact: true }).tap();
    return outcome;
  };

const rename: Deed = async (place) => {
  await place.locator('[data-component-section="tap-to-edit"]').tap();
  const input = place.getByRole("textbox");
  const name = `${(await input.inputValue()).replace(/ \d+$/, "")} ${below(1000)}`;
  await input.fill(name);
  await input.press("Enter");
  return name;
};

type Place = "tile" | "page" | "settings";
/** The possible actions for each device, and the places where the app offers them. */
const habits: Record<string, [Deed, ...Place[]][]> = {
  "Sales Floor": [
    [turn, "tile", "page"],
    [chooseForOne("System Mode", { Auto: "COOL", Heating: "HEAT", Off: "OFF" }), "page", "settings"],
    [chooseForOne("Fan Mode", { Auto: "", On: "" }), "page", "settings"],
    [choose("Cooling Dehumidify Set Point", { "40%": "", "60%": "" }), "settings"],
  ],
  "Lobby Lights": [
    [slide, "tile", "page"],
    [rename, "page"],
  ],
  "Front Door": [[slideToUnlock, "tile", "page"]],
  "Store Sign": [
    [press({ "Turn On": "On", "Turn Off": "Off" }), "tile", "page"],
    [rename, "page"],
  ],
  "Main Water Valve": [[press({ Open: "Open", Close: "Closed" }), "tile", "page"]],
};

const findTile = (page: Page, device: string) =>
  page.locator("[data-component-name=DeviceTile]", { hasText: device });

const readRoute = (page: Page) => page.locator("#current-route").getAttribute("data-pathname");

/** The longest time for one action, in milliseconds. The app's own timeouts are shorter. */
const LONGEST_WAIT = 120_000;

/** Fails if `work` takes too long, such as because of an endless spinner, and reports what the phone shows. */
async function inTime<Result>(page: Page, work: Promise<Result>): Promise<Result> {
  const isOver = new AbortController();
  const waiting = sleep(LONGEST_WAIT, undefined, { signal: isOver.signal }).then(async () => {
    const questions = Promise.allSettled([readRoute(page), page.locator("body").ariaSnapshot()]);
    // Waits at most 10 seconds, since the page may be blocked and not answer.
    const answers = await Promise.race([questions, sleep(10_000, ["nothing"])]);
    const state = JSON.stringify(answers, null, 2).replaceAll("\\n", "\n");
    throw new Error(`${log.join("\n")}\nThe phone is stuck. It shows ${state}`);
  });
  return Promise.race([work, waiting]).finally(() => isOver.abort());
}

/** Goes back to the dashboard from any page. */
async function goHome(page: Page) {
  // Waits, since a person needs at least this long between two actions.
  await page.waitForTimeout(200);
  while ((await readRoute(page)) !== "/app/home") {
    await page.evaluate(() => history.back());
    await page.waitForTimeout(300);
  }
}

async function goTo(page: Page, device: string, place: Place): Promise<Locator> {
  await goHome(page);
  if (place === "tile") return findTile(page, device).locator("> :last-child");
  await findTile(page, device).locator(".tile-title").tap();
  if (place === "page") return page.locator("main[data-component-prop-name$=DetailsPage]");
  await page.getByText("Settings", { exact: true }).tap();
  return page.locator("main[data-component-prop-name=DeviceSettingsPage]");
}

/** The accessible content of the page, line by line, and the number of spinners. */
async function read(page: Page) {
  const spinners = await page.locator("[data-component-name=Spinner]").count();
  return [`${spinners} spinners`, ...(await page.locator("main").ariaSnapshot()).split("\n")];
}

test.each([
  ["valve", 37, "Main Water Valve", ["open", "closed"], press({ Close: "" }), /ClosedOpen$/],
  ["gate", 36, "Loading Dock", ["open", "closed"], slideToUnlock, /Closed/],
  ["siren", 38, "Stock Room Alarm", ["on", "off"], press({ "Turn Off": "" }), /OffTurn On$/],
] as const)("a %s that two phones toggle at the same moment changes only once", async (...row) => {
  const [, id, name, [before, after], deed, shown] = row;
  const { fields } = server.findDevice(id).features[0];
  fields.status = before;
  const phones = await Promise.all([0, 1].map(() => openApp({ server, signedIn: true })));
  const tiles = phones.map(({ page }) => findTile(page, name));
  // Holds the first command back until the second phone has read the old state, too, and sent its own command.
  const carryOut = server.misbehave(/^POST .*(operate|toggle)$/, "held");
  const taps = tiles.map((tile) => deed(tile.locator("> :last-child")));
  const countCommands = () => server.requests.filter(({ path }) => /(operate|toggle)$/.test(path)).length;
  await expect.poll(countCommands).toBe(2);
  carryOut();
  await Promise.all(taps);
  for (const tile of tiles) await expect.poll(() => tile.textContent()).toMatch(shown);
  expect(fields.status).toBe(after);
});

test("after random use, both phones show the server's state, and devices have the state that was chosen last", {
  timeout: DURATION + 3 * LONGEST_WAIT,
}, async () => {
  const open = async (stored: Record<string, string>) => {
    const { page, complaints } = await openApp({ server, signedIn: true, stored });
    page.setDefaultTimeout(5000);
    return { page, complaints };
  };
  const phones = [await open({ event_streaming_enabled: "true" }), await open({ fast_polling: "true" })];
  const pushAll = () => {
    for (const { id } of server.account.buildings[0].devices) server.push(id);
  };

  async function useAny(who: number, devices: string[]) {
    const device = pick(devices);
    const [deed, ...places] = pick(habits[device]);
    const place = pick(places);
    const { page } = phones[who];
    log.push(`phone ${who}: ${device}, ${place}, ${deed.name}`);
    const using = goTo(page, device, place).then(deed);
    // Ignores a failed action, since its button may have disappeared or be covered.
    const wish = await inTime(
      page,
      using.catch(() => undefined),
    );
    log.push(`  ${wish}`);
    return { device, wish };
  }

  /**
   * Changes a device on the first phone and then sends a message with the device's earlier state. The phone must ignore
   * this message. It can't request the current state at that time.
   */
  async function hearOldNews(device: string) {
    const [{ page }] = phones;
    const record = server.account.buildings[0].devices.find(({ name }) => name.startsWith(device));
    const news = server.describeChange(record?.id ?? 0);
    const start = performance.now();
    const { wish = "" } = await useAny(0, [device]);
    await inTime(page, goHome(page));
    const message = log.join("\n");
    const readTile = () => findTile(page, device).textContent();
    await expect.poll(readTile, { message }).toContain(wish);
    const answer = server.misbehave("GET", "held");
    server.pushText(news);
    await page.waitForTimeout(300);
    const shown = await readTile();
    // Checks the tile only within 5 seconds. After this time, which can pass on a busy machine, the app may take the
    // old state for a new one.
    if (performance.now() - start < 5000) expect(shown, message).toContain(wish);
    answer();
    return { device, wish };
  }

  for (const end = Date.now() + DURATION; Date.now() < end; log.length = 0) {
    const devices = Object.keys(habits);
    const mine = pick(devices);
    const yours = pick(without(devices, mine));
    const ours = without(devices, mine, yours);
    for (let i = 0; i < 6; i += 1) {
      const trouble = pick(troubles);
      if (trouble) server.misbehave(/^(PUT|POST) .*devices/, trouble, 1);
      await (below(2) ? useAny(0, [mine, ...ours]) : useAny(1, [yours, ...ours]));
      pushAll();
    }
    // Lets the server reply normally again and waits, since it may still be working on requests whose replies were
    // lost.
    server.behave();
    await phones[0].page.waitForTimeout(1000);
    pushAll();
    await useAny(0, [mine]);
    await useAny(1, [yours]);
    const wishes = [await hearOldNews(mine), await useAny(1, [yours])];

    const message = log.join("\n");
    const newPhone = await open({ fast_polling: "true" });
    const pages = [...phones, newPhone].map(({ page }) => page);
    for (const { device, wish = "" } of wishes) {
      await expect.poll(() => findTile(newPhone.page, device).textContent(), { message }).toContain(wish);
    }
    for (const place of ["tile", "page"] as const) {
      await Promise.all(pages.map((page) => inTime(page, goTo(page, mine, place))));
      const findDifferences = async () => {
        pushAll();
        const [one, other, fresh] = await Promise.all(pages.map(read));
        return [xor(one, fresh), xor(other, fresh)];
      };
      await expect.poll(findDifferences, { message, interval: 1000 }).toEqual([[], []]);
    }
    await newPhone.page.context().close();
  }
  // Leaves out failed requests, since refused and lost requests are expected here.
  const complaints = phones
    .flatMap(({ complaints }) => complaints)
    .filter((each) => !each.startsWith("Failed to load"));
  expect(complaints).toEqual([]);
});
