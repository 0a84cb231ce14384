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
  /** The value of `data-component-prop-name`, such as "GroupDetailsPage". */
  name: string;
  title: ReactNode;
  /** The resource whose name is the title. If given, the user can rename the resource in the title. */
  renames?: Pick<BaseModel, "url">;
  /** By default the menu button on the first page of the history, or else the back button. Null means no button. */
  iconLeft?: ReactNode;
  /**
   * The text buttons in the app bar. By default the residential edition shows the mode of the building there. Null
   * leaves the space empty.
   */
  buttons?: AppBarButtonsProps | null;

  /** Shown between the app bar and the body. */
  header?: ReactNode;
  /**
   * A key for the scroll position, which is restored when the page opens again. The key must identify the page and its
   * resource.
   */
  trackingKey?: string;
  /** Called when the user pulls the body down. */
  onRefresh?: () => void;
  /** Shown in the space above the body while the user pulls the body down. */
  childrenAbove?: ReactNode;

  /** Shows a progress bar above the body, which can still be used. */
  progressShown?: boolean;
  /** Shows a spinner over the whole screen. */
  spinnerShown?: boolean;
  spinnerMessage?: string;
  /** Shows the progress bar while buildings and devices are loading in the background. */
  isDashboard?: boolean;

  /** In the demo, shows a banner that changes aren't saved. */
  hasDemoBanner?: boolean;
  /** Shown below the body, such as a toolbar. */
  footer?: ReactNode;
}

/**
 * The frame of most pages: an app bar and a scrolling body.
 *
 *     <PageFrame name="AutomationsPage" title={title} buttons={{ onEdit: edit }} trackingKey="AutomationsPage">
 *       <TileList collection={automations} />
 *     </PageFrame>
 *
 * `LivePageFrame` also keeps a resource up to date. Pages with another layout use `Page` directly.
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
