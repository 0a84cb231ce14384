import { Heading } from "ov-components/Heading";
import { Theme } from "ov-components/Theme";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface SectionProps {
  label?: string;
  /** The style of the content, without the title. */
  style?: StylesObject;
  children?: ReactNode;
}

/** A section with a title. Screen readers can jump to it. */
export function Section({ label, style, children }: SectionProps) {
  const title = label || undefined;

  return (
    <section
      data-component-name="Section"
      data-component-prop-label={title}
      aria-label={title}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: lets keyboard users move from section to section
      tabIndex={0}
      style={{ margin: "0.9em 0" }}
    >
      {title && <Heading label={title} style={{ marginLeft: Theme.Padding.CONTENT }} />}
      <div
        data-component-section="content"
        style={{ position: "relative", padding: `0 ${Theme.Padding.CONTENT}px`, ...style }}
      >
        {children}
      </div>
    </section>
  );
}
