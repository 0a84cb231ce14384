import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { PageFrame, type PageFrameProps } from "./index";
import { signedOutBackground } from "./signedOutBackground";

interface SignedOutPageFrameProps extends PageFrameProps {
  /** Omits the background picture, for long forms. */
  isPlain?: boolean;
}

/** The frame of signed-out pages: a narrow column. The commercial edition shows a background picture behind it. */
export function SignedOutPageFrame({ isPlain = false, children, ...page }: SignedOutPageFrameProps) {
  return (
    <PageFrame backgroundImageStyles={isPlain ? undefined : signedOutBackground} {...page}>
      <div style={styles.column}>{children}</div>
    </PageFrame>
  );
}

const styles = prefixStyles({
  column: {
    boxSizing: "border-box",
    maxWidth: "27em",
    margin: "0 auto",
    padding: `1.5em ${Theme.Padding.CONTENT}px calc(1.5em + ${Theme.Padding.SAFE_AREA_BOTTOM})`,
  },
});
