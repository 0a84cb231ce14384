import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { PageFrame, type PageFrameProps } from "./index";

/** A page of rows, which on a wide screen stay within one glance. */
export function ColumnPageFrame({ children, ...page }: PageFrameProps) {
  return (
    <PageFrame buttons={null} trackingKey={page.name} {...page}>
      <div style={styles.column}>{children}</div>
    </PageFrame>
  );
}

const styles = prefixStyles({
  column: {
    ...Theme.Styles.column,
    padding: `0 ${Theme.Padding.CONTENT}px ${Theme.Padding.SAFE_AREA_BOTTOM}`,
  },
});
