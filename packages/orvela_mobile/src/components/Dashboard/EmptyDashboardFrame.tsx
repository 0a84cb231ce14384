import { PageFrame } from "orvela_mobile/components/PageFrame";
import { Theme } from "ov-components/Theme";
import type { ReactNode } from "react";

interface EmptyDashboardFrameProps {
  name: string;
  title: string;
  children: ReactNode;
}

/** A dashboard that only shows a text. */
export function EmptyDashboardFrame({ children, ...page }: EmptyDashboardFrameProps) {
  return (
    <PageFrame {...page} isDashboard>
      <div style={{ maxWidth: "25em", margin: "0 auto", padding: Theme.Padding.CONTENT }}>{children}</div>
    </PageFrame>
  );
}
