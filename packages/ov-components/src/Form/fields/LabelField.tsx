import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";

/** A heading between the fields of a form. */
export function LabelField({ label, style }: { label: string; style?: StylesObject }) {
  return (
    <div data-component-name="LabelField" style={style}>
      <div style={styles.label}>{label}</div>
    </div>
  );
}

const styles = prefixStyles({
  label: { padding: Theme.Padding.CONTENT, textAlign: "center", fontWeight: Theme.Font.WEIGHT_BOLD },
});
