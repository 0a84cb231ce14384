import type { OrvelaLocation } from "orvela_mobile/history";
import { HistoryContext, useHistory } from "orvela_mobile/history/useLocation";
import { type ReactNode, useMemo } from "react";

interface SubMemoryRouterProps {
  entries: readonly OrvelaLocation[];
  index: number;
  children: ReactNode;
}

/** Shows its children the entry at `index` as the current one. Where they navigate, the whole app goes. */
export function SubMemoryRouter({ entries, index, children }: SubMemoryRouterProps) {
  const history = useHistory();
  const subHistory = useMemo(
    () => ({ ...history, entries, index, location: entries[index] as OrvelaLocation }),
    [history, entries, index],
  );
  return <HistoryContext value={subHistory}>{children}</HistoryContext>;
}
