/** Checks the screen for faults that users would notice: an empty or covered page, or texts such as "undefined". */
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Store } from "orvela_mobile/flux_like/store";
import { getTexts } from "ov-components/Locales/getTexts";
import { ErrorPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ErrorPage";

const NONSENSE = /\b(undefined|null|NaN|Infinity)\b|\[object/;
const READ_ALOUD = ["alt", "aria-label", "aria-valuenow", "aria-valuetext", "placeholder", "title"];

/** The screen counts as stable after this many milliseconds without a change. */
const QUIET = 40;
const PATIENCE = 10_000;

const pause = () => new Promise((done) => setTimeout(done, 15));
const isEmpty = () => document.body.textContent.trim() === "";
const isLoading = () =>
  Store.spinnerShown || document.querySelector("[data-component-prop-name=Loading]") !== null;

export async function waitFor(isSo: () => boolean): Promise<void> {
  for (const startedAt = performance.now(); performance.now() - startedAt < PATIENCE; await pause()) {
    if (isSo()) return;
  }
}

/** Waits until the screen no longer changes. */
export async function waitForQuiet(isBusy: () => boolean): Promise<void> {
  let changedAt = performance.now();
  const observer = new MutationObserver(() => {
    changedAt = performance.now();
  });
  observer.observe(document.body, { subtree: true, childList: true, characterData: true });
  await waitFor(() => {
    if (isBusy() || isLoading() || isEmpty()) changedAt = performance.now();
    return performance.now() - changedAt > QUIET;
  });
  observer.disconnect();
}

/** Lists the faults on the screen and the errors since the previous call. */
export function findFaults(): string[] {
  const faults = [...readTexts()]
    .filter((text) => NONSENSE.test(text))
    .map((text) => `says "${text.trim().slice(0, 80)}"`);
  if (isEmpty()) faults.push("shows nothing");
  if (document.body.textContent.includes(getTexts(texts).somethingWentWrong))
    faults.push("is the error page");
  if (isLoading()) faults.push("never stops loading");
  if (isCovered()) faults.push("is out of reach");
  // Counts only programming errors. Other errors are intended, since the app refuses replies that it can't read.
  const mistakes = ErrorReporter.reports.filter(({ error }) =>
    /^(Type|Range|Reference)Error/.test(`${error}`),
  );
  faults.push(...mistakes.map(({ message }) => `fails: ${message}`));
  ErrorReporter.reset();
  return [...new Set(faults)];
}

function* readTexts(): Generator<string> {
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { data, parentElement } = texts.currentNode as Text;
    if (!parentElement?.closest("style, script")) yield data;
  }
  for (const element of document.querySelectorAll(READ_ALOUD.map((name) => `[${name}]`).join())) {
    for (const name of READ_ALOUD) yield element.getAttribute(name) ?? "";
  }
  for (const { value } of document.querySelectorAll("input")) yield value;
}

/** Whether an element without any text covers the page. */
function isCovered(): boolean {
  const button = [...document.querySelectorAll("#root button")].find((each) => each.checkVisibility());
  if (!button) return false;
  const { left, top, width, height } = button.getBoundingClientRect();
  const cover = document
    .elementFromPoint(left + width / 2, top + height / 2)
    ?.closest<HTMLElement>("body > *");
  return Boolean(cover && cover.id !== "root" && cover.textContent.trim() === "");
}
