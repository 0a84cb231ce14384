import { useColors } from "ov-components/ColorsProvider";
import type { StylesObject } from "ov-components/utils/prefixStyles";

export function Heading({ label, style }: { label: string; style?: StylesObject }) {
  const colors = useColors();

  return (
    <div
      style={{
        fontSize: "1.1em",
        textAlign: "left",
        color: colors.TITLE,
        marginTop: "1em",
        marginBottom: "0.5em",
        ...style,
      }}
    >
      {label}
    </div>
  );
}
