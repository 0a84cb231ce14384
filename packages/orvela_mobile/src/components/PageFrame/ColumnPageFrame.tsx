import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { PageFrame, type PageFrameProps } from "./index";

/** The frame of a page with rows, whose width is limited on a wide screen. */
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
