import { NoStyleButton, type NoStyleButtonProps } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** An icon button at the end of a field. The space around the icon can be tapped too. */
export function FieldIconButton(props: Omit<NoStyleButtonProps, "style">) {
  return <NoStyleButton {...props} style={styles.button} />;
}

const styles = prefixStyles({
  button: { display: "inline-flex", padding: "12px 11px", margin: "-12px -11px", borderRadius: "50%" },
});
