import type { OrvelaLocation } from "orvela_mobile/history";
import { HistoryContext, useHistory } from "orvela_mobile/history/useLocation";
import { type ReactNode, useMemo } from "react";

interface SubMemoryRouterProps {
  entries: readonly OrvelaLocation[];
  index: number;
  children: ReactNode;
}

/** Makes its children see the entry at `index` as the current one. Their navigations still affect the whole app. */
export function SubMemoryRouter({ entries, index, children }: SubMemoryRouterProps) {
  const history = useHistory();
  const subHistory = useMemo(
    () => ({ ...history, entries, index, location: entries[index] as OrvelaLocation }),
    [history, entries, index],
  );
  return <HistoryContext value={subHistory}>{children}</HistoryContext>;
}
