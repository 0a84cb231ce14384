import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useLayoutEffect, useState } from "react";
import { type BusyState, createFetches, type FetchedModel, idle } from "./createFetches";

/**
 * What `FetchManager` passes to its children: the state of the requests, and functions to start requests. These
 * functions never change.
 */
export type FetchManagerRecord = BusyState & ReturnType<typeof createFetches>["operations"];

interface FetchManagerProps {
  model: FetchedModel;
  children: (record: FetchManagerRecord) => ReactNode;
}

/**
 * Keeps the model of a details view up to date while the view is mounted:
 *
 *     <FetchManager model={device}>
 *       {({ progressShown, runPromiseWithProgress, fetchModelAndMaybeDetails }) => …}
 *     </FetchManager>
 */
export function FetchManager({ model, children }: FetchManagerProps) {
  const latestModel = useLatest(model);
  const [busy, setBusy] = useState(idle);
  const [{ operations, start }] = useState(() =>
    createFetches(
      () => latestModel.current,
      (change) => setBusy((state) => ({ ...state, ...change })),
    ),
  );
  useLayoutEffect(start, [start]);
  return children({ ...busy, ...operations });
}
