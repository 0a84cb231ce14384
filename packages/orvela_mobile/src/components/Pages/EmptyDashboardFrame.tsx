import { OverlayLinearProgress } from "orvela_mobile/components/OverlayLinearProgress";
import { Page } from "orvela_mobile/components/Page";
import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { Theme } from "ov-components/Theme";
import type { ReactNode } from "react";

interface EmptyDashboardFrameProps {
  /** Marks the page in the document. */
  name: string;
  appBar: ReactNode;
  children: ReactNode;
}

/** A dashboard that has only words to show. The first devices may be on their way. */
export function EmptyDashboardFrame({ name, appBar, children }: EmptyDashboardFrameProps) {
  const isLoading = useStore("backgroundLoading");
  return (
    <Page name={name} fullyLoaded>
      {appBar}
      {isLoading && <OverlayLinearProgress indeterminate />}
      <ScrollableArea>
        <div style={{ maxWidth: "25em", margin: "0 auto", padding: Theme.Padding.CONTENT }}>{children}</div>
      </ScrollableArea>
    </Page>
  );
}
