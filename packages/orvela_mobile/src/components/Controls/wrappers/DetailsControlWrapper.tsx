import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import type { ReactNode } from "react";

/** The frame of a control on the device's page. */
export function DetailsControlWrapper({ children }: { children: ReactNode }) {
  return (
    <ErrorHandler>
      <div data-component-name="DetailsControlsWrapper" style={{ textAlign: "center" }}>
        <DetailsSection
          style={{ fontSize: "1.5em", maxWidth: "20em", marginLeft: "auto", marginRight: "auto" }}
        >
          {children}
        </DetailsSection>
      </div>
    </ErrorHandler>
  );
}
