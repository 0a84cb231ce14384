import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { Section } from "ov-components/Section";
import type { ComponentProps } from "react";

/** A section of a details page. If its content can't be rendered, only this section stays empty. */
export function DetailsSection({ label, style, children, ...props }: ComponentProps<typeof Section>) {
  return (
    <div style={{ marginTop: "2vh" }}>
      <Section
        {...props}
        label={label}
        style={{ ...(label && { borderTop: "1px solid #E3E3E3" }), ...style }}
      >
        <ErrorHandler>
          <div data-component-name="DetailsSection" data-component-prop-label={label}>
            {children}
          </div>
        </ErrorHandler>
      </Section>
    </div>
  );
}
