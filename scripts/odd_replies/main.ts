/** Runs in the browser: the app with a server that changes values in its replies. */
import { createHome } from "local_server/areas/buildings";
import { latestNews } from "local_server/areas/news";
import { serveInPage } from "local_server/page";
import { buildSettings } from "orvela_mobile/build_settings";
import { closeAllDestroyableDialogs } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { launchApp } from "orvela_mobile/testing/launchApp";
import { browserTimer, setImplementation } from "ov-components/utils/enqueueIn";
import { describeOddity, listOddities, makeOdd, type Oddity } from "./oddities";
import { findFaults, waitFor, waitForQuiet } from "./screen";
import { listVisits } from "./visits";

/** Timers of fewer milliseconds than this are accelerated. Longer timers are timeouts of requests. */
const SHORTEST_TIMEOUT = 5000;

interface Fault {
  page: string;
  fault: string;
}

const service = serveInPage();
let oddities: readonly Oddity[] = [];
let requestCount = 0;
/** The odd values that are possible in the replies so far, by their description. */
const possible = new Map<string, Oddity>();
const seen = new Set<string>();

buildSettings.edition = new URLSearchParams(location.search).get("edition") as typeof buildSettings.edition;
LocalSettings.setHost(service.address);
setImplementation({
  ...browserTimer,
  enqueue: (func, ms) => browserTimer.enqueue(func, ms < SHORTEST_TIMEOUT ? ms / 20 : ms),
});
launchApp();

const receive = service.receive.bind(service);
service.receive = async (request) => {
  requestCount += 1;
  const outcome = await receive(request);
  requestCount -= 1;
  if (typeof outcome === "string" || !outcome.type.includes("json")) return outcome;
  const reply = JSON.parse(String(outcome.body));
  const record = reply.result ?? reply;
  for (const oddity of listOddities(record)) {
    const name = describeOddity(oddity);
    const hidden = [...new Set([...oddity.hidden, ...(possible.get(name)?.hidden ?? [])])];
    possible.set(name, { ...oddity, hidden });
  }
  for (const oddity of makeOdd(record, oddities)) seen.add(describeOddity(oddity));
  return { ...outcome, body: JSON.stringify(reply) };
};

/** Creates an account with one building that has every kind of device. */
function prepareAccount(): void {
  service.restart();
  service.work.duration = 0;
  const { account } = service;
  account.news = latestNews;
  const [store, ...others] = account.buildings;
  store.devices.push(...[...others, createHome()].flatMap(({ devices }) => devices));
  for (const other of others) other.devices = [];
}

/** Signs in and opens all pages, or only the given ones. */
async function visitPages(odd: readonly Oddity[], pages?: string[]) {
  oddities = odd;
  possible.clear();
  seen.clear();
  prepareAccount();
  const faults: Fault[] = [];
  const visit = async (page: string, open: () => unknown) => {
    await Promise.resolve()
      .then(open)
      // Ignores the error, since a page with a form doesn't open if the form can't be read.
      .catch(() => {});
    await waitForQuiet(() => requestCount > 0);
    faults.push(...findFaults().map((fault) => ({ page, fault })));
    closeAllDestroyableDialogs();
  };

  await visit("start", async () => {
    const { mobile_id, api_key } = service.admitPhone();
    Dispatch("APP_LOG_IN", mobile_id, api_key);
    await waitFor(() => document.querySelector(".tile") !== null);
  });
  const visits = [...listVisits()].filter(({ page }) => !pages || pages.includes(page));
  for (const { page, open } of visits) await visit(page, open);
  Dispatch("APP_LOG_OUT");
  await waitForQuiet(() => requestCount > 0);
  findFaults();
  return {
    faults,
    visitCount: visits.length,
    possible: [...possible.values()],
    unseen: odd.filter((oddity) => !seen.has(describeOddity(oddity))),
  };
}

Object.assign(window, { visitPages });
