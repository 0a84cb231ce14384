import { Store, type StorePath, setValueAtPath, type ValueAt } from "orvela_mobile/flux_like/store";
import { initialState } from "orvela_mobile/flux_like/store/initial_state";
import {
  batchViewUpdates,
  goBackTo,
  history,
  type OrvelaLocation,
  type RoutePath,
} from "orvela_mobile/history";

/** The key of the store in which a wizard keeps its data. */
export type WizardRecordName =
  "kv508Enrollment" | "kv508WifiConfiguration" | "zephlinEnrollment" | "zephlinWifiConfiguration";

export type WizardRecord<Name extends WizardRecordName> = ValueAt<Name & StorePath>;

/** Functions with which a wizard's step navigates. Each function can also change the wizard's data at the same time. */
export interface WizardMoves<Step extends string, Fields> {
  write(change: Partial<Fields>): void;
  /** Opens another step. Its back button returns to the current step. */
  push(step: Step, change?: Partial<Fields>): void;
  /** Replaces the current step, so that the back button doesn't return to it. */
  replace(step: Step, change?: Partial<Fields>): void;
  /** Deletes the collected data and returns to the first step, then opens `step` if it is given. */
  startOver(step?: Step, change?: Partial<Fields>): void;
  /** Removes all previous steps from the history and opens a step. */
  finish(step: Step, change?: Partial<Fields>): void;
}

interface MovesOptions<Step extends string> {
  /** The path of the wizard. The paths of its steps are below this path. */
  base: string;
  record: WizardRecordName;
  firstStep: Step;
}

/**
 * Creates the functions for the step of a history entry. The functions do nothing after the user has left this entry,
 * so that a late reply doesn't replace the app lock or another step.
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
