import { StaticSizedArea } from "orvela_mobile/components/Page";
import { AppContainerBreakpointProvider } from "ov-components/AppContainerBreakpointProvider";
import type { ReactNode } from "react";

/** The frame of a page's app bar. */
export function AppBarWrapper({ children }: { children: ReactNode }) {
  return (
    <StaticSizedArea>
      <AppContainerBreakpointProvider>{children}</AppContainerBreakpointProvider>
    </StaticSizedArea>
  );
}
