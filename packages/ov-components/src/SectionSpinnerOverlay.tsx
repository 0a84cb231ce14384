import { Spinner } from "ov-components/Spinner";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

const veil = prefixStyles({
  ...Theme.Styles.cover,
  zIndex: 99998,
  display: "flex",
  alignItems: "center",
  justifyContent: "center",
  cursor: "default",
  backgroundColor: "rgba(255, 255, 255, 0.75)",
});

/**
 * Covers its parent with a spinner while changes are saved. The parent needs a CSS `position` and `isolation:
 * "isolate"`, otherwise the overlay covers dialogs too.
 */
export function SectionSpinnerOverlay({ size = 96 }: { size?: number }) {
  return (
    <div data-component-name="SectionSpinnerOverlay" style={veil}>
      <Spinner diameter={size} />
    </div>
  );
}
