import { StaticSizedArea } from "orvela_mobile/components/Page";
import { AppContainerBreakpointProvider } from "ov-components/AppContainerBreakpointProvider";
import type { ReactNode } from "react";

/** The frame into which a page puts its top bar. */
export function AppBarWrapper({ children }: { children: ReactNode }) {
  return (
    <StaticSizedArea>
      <AppContainerBreakpointProvider>{children}</AppContainerBreakpointProvider>
    </StaticSizedArea>
  );
}
