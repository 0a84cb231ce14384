import { VantorDemoBanner } from "orvela_mobile/components/Commercial/VantorDemoBanner";
import { OverlayLinearProgress } from "orvela_mobile/components/OverlayLinearProgress";
import { Page, type PageProps, StaticSizedArea } from "orvela_mobile/components/Page";
import { ScrollableAreaWithPullToRefresh } from "orvela_mobile/components/Scrollable/ScrollableAreaWithPullToRefresh";
import { TrackedScrollableArea } from "orvela_mobile/components/Scrollable/TrackedScrollableArea";
import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { AppBarButtons, type AppBarButtonsProps } from "orvela_mobile/components/TopBar/AppBarButtons";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { useStore } from "orvela_mobile/flux_like/hooks";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { bottomBarRef } from "ov-components/utils/bottomBar";
import { outOfReach } from "ov-components/utils/outOfReach";
import type { ReactNode } from "react";

export interface PageFrameProps extends Partial<PageProps> {
  /** Marks the page in the document: "GroupDetailsPage". */
  name: string;
  title: ReactNode;
  /** What the title names, where the user may change the name. */
  renames?: Pick<BaseModel, "url">;
  /** Not given: the menu button on the first page of the history, else the back button. Null: none. */
  iconLeft?: ReactNode;
  /** The text buttons of the bar. Null keeps its right side empty in the residential edition too. */
  buttons?: AppBarButtonsProps | null;

  /** Between the bar and the body, at its natural height. */
  header?: ReactNode;
  /** With a key, the body opens where the user left it. It names the page, and the resource if there are many. */
  trackingKey?: string;
  /** Lets the user pull the body down for a refresh. */
  onRefresh?: () => void;
  /** Fills the space that an overscroll shows above a body that can be pulled. */
  childrenAbove?: ReactNode;

  /** A moving bar above the body, which stays in use. */
  progressShown?: boolean;
  /** Covers the whole screen until it goes. */
  spinnerShown?: boolean;
  spinnerMessage?: string;
  /** The devices of the building may still be on their way: the moving bar says so. */
  isDashboard?: boolean;

  /** Says in the demo that changes don't last. */
  hasDemoBanner?: boolean;
  /** A toolbar, say: below the body, at its natural height. */
  footer?: ReactNode;
}

/**
 * An ordinary page: the bar, a body that scrolls, and what stands below it.
 *
 *     <PageFrame name="AutomationsPage" title={title} buttons={{ onEdit: edit }} trackingKey="AutomationsPage">
 *       <TileList collection={automations} />
 *     </PageFrame>
 *
 * `LivePageFrame` also keeps a resource fresh. A page that fills the screen in its own way starts from `Page`.
 */
export function PageFrame({
  title,
  renames,
  iconLeft,
  buttons,
  header,
  trackingKey,
  onRefresh,
  childrenAbove,
  progressShown = false,
  spinnerShown = false,
  spinnerMessage,
  isDashboard = false,
  hasDemoBanner = false,
  footer,
  children,
  ...page
}: PageFrameProps) {
  const isLoadingInBackground = useStore("backgroundLoading");
  return (
    <Page fullyLoaded {...page}>
      <div {...outOfReach(spinnerShown)} style={{ display: "contents" }}>
        <AppBarWrapper>
          <CommonAppBarContainer
            title={title}
            isTitleEditable={renames !== undefined}
            resourceHref={renames?.url()}
            iconLeft={iconLeft}
            iconRight={buttons && <AppBarButtons {...buttons} />}
          />
        </AppBarWrapper>
        {header && <StaticSizedArea>{header}</StaticSizedArea>}
        {(progressShown || (isDashboard && isLoadingInBackground)) && <OverlayLinearProgress indeterminate />}
        {onRefresh ? (
          <ScrollableAreaWithPullToRefresh
            pageName={page.name}
            trackingKey={trackingKey}
            childrenAbove={childrenAbove}
            pullToRefreshDisabled={progressShown}
            onPullToRefresh={onRefresh}
          >
            {children}
          </ScrollableAreaWithPullToRefresh>
        ) : (
          <TrackedScrollableArea pageName={page.name} trackingKey={trackingKey}>
            {children}
          </TrackedScrollableArea>
        )}
        {hasDemoBanner && <VantorDemoBanner />}
        {footer && <StaticSizedArea ref={bottomBarRef}>{footer}</StaticSizedArea>}
      </div>
      {spinnerShown && <SpinnerOverlay message={spinnerMessage} />}
    </Page>
  );
}
