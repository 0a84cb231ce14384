import { Button } from "ov-components/Button";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ComponentProps } from "react";

/** A large button for the answers in a dialog. */
export function DialogButton(props: ComponentProps<typeof Button>) {
  return <Button {...props} style={styles.button} />;
}

const styles = prefixStyles({
  button: { minWidth: "5em", padding: "0.7em min(1em, 5vw)" },
});
