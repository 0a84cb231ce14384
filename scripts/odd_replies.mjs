// npm run odd-replies: opens every page of both editions many times, each time with other odd values in the server's
// replies. An odd value is null, missing, a text instead of a number or a number instead of a text. Prints which odd
// values make which page fail.
import { availableParallelism } from "node:os";
import { installChromium, installPackages } from "./prepare.mjs";

installPackages();
installChromium();
const { chromium } = await import("playwright-core");
const { loadModule } = await import("./load_module.mjs");
const { findChromium } = await import("./prepare.mjs");
const { serveApp } = await loadModule("tests/support/serveApp.ts");
const { describeOddity, groupOddities } = await loadModule("scripts/odd_replies/oddities.ts");

const app = await serveApp({ args: ["scripts/odd_replies", "--base=./"] });
await app.built;
const browser = await chromium.launch({ executablePath: findChromium() });

for (const edition of ["commercial", "residential"]) {
  const tabs = await Promise.all(Array.from({ length: availableParallelism() }, () => openTab(edition)));
  const { faults, possible, visitCount } = await tabs[0]([]);
  for (const { page, fault } of faults) complain(page, fault, "though nothing is odd");
  const groups = groupOddities(possible);
  await Promise.all(
    tabs.map(async (visitPages) => {
      for (let group = groups.shift(); group; group = groups.shift()) await tryOut(visitPages, group, groups);
    }),
  );
  console.log(`${edition}: ${possible.length} odd values, ${visitCount} pages`);
}
await browser.close();
await app.close();

/** Opens a tab and returns its function `visitPages` from `odd_replies/main.ts`. */
async function openTab(edition) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  await page.goto(`${app.address}?edition=${edition}`);
  return (...args) => page.evaluate((args) => window.visitPages(...args), args);
}

/**
 * Opens all pages with a group of odd values and prints the faults. Values that didn't occur in any reply are tried
 * again later.
 */
async function tryOut(visitPages, group, groups) {
  const { faults, unseen } = await visitPages(group);
  const names = new Set(unseen.map(describeOddity));
  const seen = group.filter((oddity) => !names.has(describeOddity(oddity)));
  // Puts the values that didn't occur into a group of their own, to try them again. In the current group, another odd
  // value has kept the app from loading the records that contain them.
  if (seen.length > 0 && unseen.length > 0) groups.push(unseen);
  if (faults.length === 0) return;
  const culprits = await findCulprits(visitPages, group, faults[0]);
  complain(faults[0].page, faults[0].fault, culprits.map(describeOddity).join(" and "));
  const others = seen.filter((oddity) => !culprits.includes(oddity));
  if (others.length > 0) groups.push(others);
}

/** Finds the values that cause a fault, by halving the group as long as one half alone causes it. */
async function findCulprits(visitPages, group, { page, fault }) {
  const middle = Math.ceil(group.length / 2);
  for (const half of group.length > 1 ? [group.slice(0, middle), group.slice(middle)] : []) {
    const { faults } = await visitPages(half, [page]);
    if (faults.some((each) => each.page === page && each.fault === fault))
      return findCulprits(visitPages, half, { page, fault });
  }
  return group;
}

function complain(page, fault, reason) {
  process.exitCode = 1;
  console.log(`${page} ${fault}\n  ${reason}`);
}
