import { cp, mkdtemp, readdir, readFile, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, inject, onTestFinished, test } from "vitest";
import { openApp, useBrowser } from "./support/openApp";
import { androidHost } from "./support/phoneHosts";

useBrowser();

interface ErrorEvent {
  release: string;
  breadcrumbs: object[];
  exception: { values: { type: string }[] };
}

/** Copies the built app and changes its settings in the copy, since another build would take long. */
async function copyApp(settings: Record<string, string>) {
  const folder = await mkdtemp(join(tmpdir(), "orvela-app-"));
  onTestFinished(() => rm(folder, { recursive: true }));
  await cp(inject("app").folder, folder, { recursive: true });
  const assets = join(folder, "assets");
  const start = (await readdir(assets)).find((name) => name.startsWith("index-")) ?? "";
  let code = await readFile(join(assets, start), "utf8");
  for (const [name, value] of Object.entries(settings))
    code = code.replace(`${name}:void 0`, `${name}:"${value}"`);
  await writeFile(join(assets, start), code);
  return { folder, address: "" };
}

const published = { deployTarget: "production" };

test.each<[string, Record<string, string>, Record<string, string>, string[]]>([
  ["a published build sends each error once, without secrets", published, {}, ["SyntaxError", "TypeError"]],
  ["a published build that uses another server sends none", published, { host: "https://qa.example" }, []],
  ["other builds send none", {}, {}, []],
])("%s", async (_rule, settings, stored, sent) => {
  const { page } = await openApp({
    app: await copyApp({ errorReportAddress: "https://key@reports.example/1", ...settings }),
    fromFile: true,
    query: "?platform=android&code=SECRET",
    hostScript: androidHost({ stored }),
  });
  const events: ErrorEvent[] = [];
  await page.route("https://reports.example/**", (route) => {
    events.push(JSON.parse(route.request().postData()?.split("\n")[2] ?? ""));
    return route.fulfill({ headers: { "access-control-allow-origin": "*" }, json: {} });
  });
  const demo = page.getByText("Explore Demo");
  await demo.waitFor();
  await page.evaluate('PlatformInterface.hasAppInstalled("SECRET")');
  await page.evaluate(() => {
    const mistake = new SyntaxError("Unexpected SECRET");
    // On iPhones, the stack contains the page's address if the native host has called the app.
    mistake.stack += `\n    at ${location.href}:1:1`;
    const fail = () => {
      throw mistake;
    };
    for (const delay of [0, 10, 20]) setTimeout(fail, delay);
  });
  // Causes an error in the app's own code. Browsers hide the details of such errors if they aren't caught.
  await page.evaluate('Dispatch.on("APP_ENTER_DEMO_MODE", "no function")');
  await demo.tap();
  await page.waitForTimeout(1000);
  await expect.poll(() => events.map(({ exception }) => exception?.values[0].type)).toEqual(sent);

  expect(JSON.stringify(events)).not.toContain("SECRET");
  for (const { release, breadcrumbs } of events) {
    expect(release).toMatch(/^1\.8\.1-\w{8}$/);
    expect(breadcrumbs).toContainEqual(expect.objectContaining({ message: "hasAppInstalled" }));
  }
});
