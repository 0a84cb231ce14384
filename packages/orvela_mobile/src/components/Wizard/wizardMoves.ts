import { Store, type StorePath, setValueAtPath, type ValueAt } from "orvela_mobile/flux_like/store";
import { initialState } from "orvela_mobile/flux_like/store/initial_state";
import {
  batchViewUpdates,
  goBackTo,
  history,
  type OrvelaLocation,
  type RoutePath,
} from "orvela_mobile/history";

/** The record of the store in which a wizard keeps what its steps find out. */
export type WizardRecordName =
  "kv508Enrollment" | "kv508WifiConfiguration" | "zephlinEnrollment" | "zephlinWifiConfiguration";

export type WizardRecord<Name extends WizardRecordName> = ValueAt<Name & StorePath>;

/** How a step leads on. Each move may write into the record; both reach the screen together. */
export interface WizardMoves<Step extends string, Fields> {
  write(change: Partial<Fields>): void;
  /** The next step, from which back leads here. */
  push(step: Step, change?: Partial<Fields>): void;
  /** In place of this step, as the outcome of work that nobody wants to go back to. */
  replace(step: Step, change?: Partial<Fields>): void;
  /** Forgets what was found out and goes back to the first step, and on from there if another one is named. */
  startOver(step?: Step, change?: Partial<Fields>): void;
  /** In place of all steps so far: back no longer leads into them. */
  finish(step: Step, change?: Partial<Fields>): void;
}

interface MovesOptions<Step extends string> {
  /** The wizard's own path, below which its steps lie. */
  base: string;
  record: WizardRecordName;
  firstStep: Step;
}

/**
 * The moves of the step that `entry` of the history shows. They act only while that entry is current: a late answer
 * must not replace the app lock or the welcome page by a step, nor count for a step that was shown again.
 */
export function createWizardMoves<Step extends string, Fields>(
  { base, record, firstStep }: MovesOptions<Step>,
  entry: OrvelaLocation,
): WizardMoves<Step, Fields> {
  const act = (change: object | undefined, move?: () => void) => {
    if (history.location !== entry) return;
    batchViewUpdates(() => {
      if (change) setValueAtPath(record, { ...Store[record], ...change } as never);
      move?.();
    });
  };
  const navigate = (move: "push" | "replace", step: Step) =>
    (history[move] as (path: string, state: unknown) => void)(`${base}/${step}`, entry.state);
  const returnToFirst = () => goBackTo(`${base}/${firstStep}` as RoutePath);

  return {
    write: act,
    push: (step, change) => act(change, () => navigate("push", step)),
    replace: (step, change) => act(change, () => navigate("replace", step)),
    startOver: (step, change) =>
      act({ ...initialState[record], ...change }, () => {
        returnToFirst();
        if (step) navigate("push", step);
      }),
    finish: (step, change) =>
      act(change, () => {
        returnToFirst();
        navigate("replace", step);
      }),
  };
}
