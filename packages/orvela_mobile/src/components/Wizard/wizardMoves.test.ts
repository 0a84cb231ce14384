import { resetStore, Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { history, setHistory } from "orvela_mobile/history";
import { createHistory } from "orvela_mobile/history/createHistory";
import { beforeEach, expect, test } from "vitest";
import { createWizardMoves, type WizardMoves, type WizardRecord } from "./wizardMoves";

const BASE = "/app/kv508/enrollment-wizard";
const given = { wizardVideos: {} };
const createMoves = () =>
  createWizardMoves<string, WizardRecord<"kv508Enrollment">>(
    { base: BASE, record: "kv508Enrollment", firstStep: "first" },
    history.location,
  );

/** The history contains three steps, and the second is the current one. */
beforeEach(() => {
  const steps = ["first", "second", "third"].map((step) => ({ pathname: `${BASE}/${step}`, state: given }));
  setHistory(createHistory([{ pathname: "/app/home", state: undefined }, ...steps], 2));
  resetStore();
  setValueAtPath("kv508Enrollment", { ...Store.kv508Enrollment, pin: "1234" });
});

const getWayBack = () =>
  history.entries.slice(0, history.index + 1).map(({ pathname }) => pathname.replace(`${BASE}/`, ""));

type Moves = WizardMoves<string, WizardRecord<"kv508Enrollment">>;

test.each<[string, (moves: Moves) => void, string[], string | null]>([
  ["`push`", ({ push }) => push("next"), ["/app/home", "first", "second", "next"], "1234"],
  ["`replace`", ({ replace }) => replace("next", { pin: "5" }), ["/app/home", "first", "next"], "5"],
  ["`startOver`", ({ startOver }) => startOver(), ["/app/home", "first"], null],
  ["`startOver` with a step", ({ startOver }) => startOver("why"), ["/app/home", "first", "why"], null],
  ["`finish`", ({ finish }) => finish("done"), ["/app/home", "done"], "1234"],
])("after %s, the Back button leads to the right steps", (_move, move, wayBack, pin) => {
  move(createMoves());
  expect(getWayBack()).toEqual(wayBack);
  expect(history.location.state).toBe(given);
  expect(Store.kv508Enrollment.pin).toBe(pin);
});

test("the functions have no effect while another page is shown", () => {
  const { push, replace, startOver, finish, write } = createMoves();
  history.replace("/pin-entry/validate");
  const { entries, index } = history;
  push("next");
  replace("next", { pin: "5" });
  startOver();
  finish("done");
  write({ pin: "5" });
  expect([history.entries, history.index, Store.kv508Enrollment.pin]).toEqual([entries, index, "1234"]);
});
