import { NoStyleButton, type NoStyleButtonProps } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** An icon at the end of a field. Takes taps as far as the space around it goes. */
export function FieldIconButton(props: Omit<NoStyleButtonProps, "style">) {
  return <NoStyleButton {...props} style={styles.button} />;
}

const styles = prefixStyles({
  button: { display: "inline-flex", padding: "12px 11px", margin: "-12px -11px", borderRadius: "50%" },
});
