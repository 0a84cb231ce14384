import type { OrvelaLocation } from "orvela_mobile/history";
import { HistoryContext, useHistory } from "orvela_mobile/history/useLocation";
import { type ReactNode, useMemo } from "react";

interface SubMemoryRouterProps {
  entries: readonly OrvelaLocation[];
  index: number;
  children: ReactNode;
}

/**
 * Renders its children as if the history entry at `index` were the current one. Navigations by the children still
 * affect the whole app.
 */
export function SubMemoryRouter({ entries, index, children }: SubMemoryRouterProps) {
  const history = useHistory();
  const subHistory = useMemo(
    () => ({ ...history, entries, index, location: entries[index] as OrvelaLocation }),
    [history, entries, index],
  );
  return <HistoryContext value={subHistory}>{children}</HistoryContext>;
}
