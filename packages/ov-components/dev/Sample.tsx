import { useColors } from "ov-components/ColorsProvider";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface SampleProps {
  /** The name of the component's state, such as "disabled". Shown below the sample. */
  name: string;
  children: ReactNode;
  /** Whether the sample uses the full width instead of standing beside other samples. */
  wide?: boolean;
  style?: StylesObject;
}

/** A component in one state, with its name below. */
export function Sample({ name, children, wide, style }: SampleProps) {
  const colors = useColors();
  return (
    <figure style={{ margin: 0, minWidth: 0, ...(wide && { flex: "1 1 100%" }) }}>
      <div style={style}>{children}</div>
      <figcaption style={{ fontSize: "0.65em", color: colors.LABEL, marginTop: 4 }}>{name}</figcaption>
    </figure>
  );
}

/** Several samples side by side. */
export function Samples({ title, children }: { title?: string; children: ReactNode }) {
  const colors = useColors();
  return (
    <div style={{ marginBottom: "1.5em" }}>
      {title && <h3 style={{ margin: "0 0 0.6em", fontSize: "0.8em", color: colors.LABEL }}>{title}</h3>}
      <div style={{ display: "flex", flexWrap: "wrap", alignItems: "flex-end", gap: "1em 1.25em" }}>
        {children}
      </div>
    </div>
  );
}
