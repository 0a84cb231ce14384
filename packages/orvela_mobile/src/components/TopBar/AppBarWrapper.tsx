import { StaticSizedArea } from "orvela_mobile/components/Page";
import { AppContainerBreakpointProvider } from "ov-components/AppContainerBreakpointProvider";
import type { ReactNode } from "react";

export function AppBarWrapper({ children }: { children: ReactNode }) {
  return (
    <StaticSizedArea>
      <AppContainerBreakpointProvider>{children}</AppContainerBreakpointProvider>
    </StaticSizedArea>
  );
}
