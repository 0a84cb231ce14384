import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useLayoutEffect, useState } from "react";
import { type BusyState, createFetches, type FetchedModel, idle } from "./createFetches";

/** The state and the operations that the view gets. The operations are always the same functions. */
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
