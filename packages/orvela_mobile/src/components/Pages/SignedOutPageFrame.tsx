import { Page } from "orvela_mobile/components/Page";
import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";
import { signedOutBackground } from "./signedOutBackground";

interface SignedOutPageFrameProps {
  /** Marks the page in the document. */
  name: string;
  title: string;
  children: ReactNode;
}

/** A form for people who are not signed in: a narrow column over the brand's picture. */
export function SignedOutPageFrame({ name, title, children }: SignedOutPageFrameProps) {
  return (
    <Page name={name} fullyLoaded backgroundImageStyles={signedOutBackground}>
      <AppBarWrapper>
        <CommonAppBarContainer title={title} />
      </AppBarWrapper>
      <ScrollableArea>
        <div style={styles.column}>{children}</div>
      </ScrollableArea>
    </Page>
  );
}

const styles = prefixStyles({
  column: {
    boxSizing: "border-box",
    maxWidth: 500,
    margin: "0 auto",
    padding: `1.5em ${Theme.Padding.CONTENT}px calc(1.5em + ${Theme.Padding.SAFE_AREA_BOTTOM})`,
  },
});
