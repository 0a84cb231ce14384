import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { ErrorPage } from "orvela_mobile/components/Pages/ErrorPage";
import { Theme } from "ov-components/Theme";
import { useLeftInset } from "ov-components/useLeftInset";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { type ReactNode, type Ref, useLayoutEffect } from "react";

export interface PageProps {
  /** Marks the page in the document: "DeviceDetailsPage". */
  name: string;
  children: ReactNode;
  /** Whether the page shows everything that it is meant to show. */
  fullyLoaded: boolean;
  backgroundColor?: string;
  backgroundImageStyles?: StylesObject;
  /** The page is as tall as its contents and the document scrolls, in place of a scroll area in the page. */
  arbitraryHeight?: boolean;
  /** The page reaches the left and right edges of the screen. */
  ignoreSafeArea?: boolean;
}

/** The root of every screen: a column that fills the content area. A failure to draw it ends here. */
export function Page(props: PageProps) {
  return (
    <ErrorHandler fallback={<ErrorPage />}>
      <PageColumn {...props} />
    </ErrorHandler>
  );
}

function PageColumn({
  name,
  children,
  fullyLoaded,
  backgroundColor,
  backgroundImageStyles,
  arbitraryHeight = false,
  ignoreSafeArea = false,
}: PageProps) {
  const leftInset = useLeftInset();

  useLayoutEffect(() => {
    const position = arbitraryHeight ? "relative" : "fixed";
    document.documentElement.style.position = position;
    document.body.style.position = position;
    // The document stands where the page before it was left.
    if (arbitraryHeight) window.scrollTo(0, 0);
  }, [arbitraryHeight]);

  return (
    <main
      data-component-name="Page"
      data-component-prop-name={name}
      data-page-fully-loaded={fullyLoaded}
      style={{
        ...styles.column,
        left: leftInset,
        ...(backgroundColor && { backgroundColor }),
        ...backgroundImageStyles,
        ...(ignoreSafeArea && { left: 0, right: 0 }),
        bottom: arbitraryHeight ? undefined : 0,
      }}
    >
      {children}
    </main>
  );
}

interface StaticSizedAreaProps {
  ref?: Ref<HTMLDivElement>;
  children?: ReactNode;
}

/** Keeps a bar or a banner at its natural height in the column of a page. */
export function StaticSizedArea({ ref, children }: StaticSizedAreaProps) {
  return (
    <div ref={ref} style={styles.staticSizedArea}>
      {children}
    </div>
  );
}

const styles = prefixStyles({
  column: {
    position: "absolute",
    top: 0,
    right: Theme.Padding.SAFE_AREA_RIGHT,
    display: "flex",
    flexDirection: "column",
  },
  staticSizedArea: { flex: "none" },
});
