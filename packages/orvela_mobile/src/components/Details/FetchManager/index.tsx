import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useLayoutEffect, useState } from "react";
import { type BusyState, createFetches, type FetchedModel, idle } from "./createFetches";

/** What the view gets to draw and to call. The operations stay the same for the manager's whole life. */
export type FetchManagerRecord = BusyState & ReturnType<typeof createFetches>["operations"];

interface FetchManagerProps {
  model: FetchedModel;
  children: (record: FetchManagerRecord) => ReactNode;
}

/**
 * Keeps the model of a details view fresh while the view is shown:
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
