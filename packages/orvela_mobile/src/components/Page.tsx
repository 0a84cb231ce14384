import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { ErrorPage } from "orvela_mobile/components/Pages/ErrorPage";
import { Theme } from "ov-components/Theme";
import { useLeftInset } from "ov-components/useLeftInset";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { type ReactNode, type Ref, useLayoutEffect } from "react";

export interface PageProps {
  /** The value of `data-component-prop-name`, such as "DeviceDetailsPage". */
  name: string;
  children: ReactNode;
  /** Whether everything on the page has been loaded. */
  fullyLoaded: boolean;
  backgroundColor?: string;
  backgroundImageStyles?: StylesObject;
  /** Makes the page as high as its content and lets the document scroll, instead of an area in the page. */
  arbitraryHeight?: boolean;
  /** Extends the page to the left and right edges of the screen, under a notch. */
  ignoreSafeArea?: boolean;
}

/** The root element of every screen. If the page can't be rendered, an error page is shown instead. */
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
    // Resets the scroll position, which the document has kept from the previous page.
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

/** An element that keeps its natural height in the column of a page, such as a bar. */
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
