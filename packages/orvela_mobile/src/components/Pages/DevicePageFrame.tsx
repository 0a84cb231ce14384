import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import { DetailsHeaderOffscreenOverscroll } from "orvela_mobile/components/Details/DetailsHeaders/DetailsHeaderWrapper";
import { FetchManager } from "orvela_mobile/components/Details/FetchManager";
import { OverlayLinearProgress } from "orvela_mobile/components/OverlayLinearProgress";
import { Page, StaticSizedArea } from "orvela_mobile/components/Page";
import { ScrollableAreaWithPullToRefresh } from "orvela_mobile/components/Scrollable/ScrollableAreaWithPullToRefresh";
import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { DeviceDetailsToolbar } from "orvela_mobile/components/Toolbar/DeviceDetailsToolbar";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { useStore } from "orvela_mobile/flux_like/hooks";
import type { Device } from "orvela_mobile/models/device";
import { type ReactNode, useEffect } from "react";

/** What the chooser of the details pages hands to each of them. */
export interface DevicePageProps {
  model: Device;
  /** A dashboard that shows its only device gives its own bar. A page that leaves it out names the device instead. */
  appBar?: ReactNode;
  isDashboard?: boolean;
}

interface DevicePageFrameProps extends DevicePageProps {
  name: string;
  /** Whether a header stands at the top of the body. */
  hasHeader?: boolean;
  /** With a key, the body opens where the user left it. */
  trackingKey?: string;
  children: (callbacks: BusyCallbacks) => ReactNode;
  /** Between the body and the toolbar. */
  banner?: ReactNode;
}

/** What the details pages of all devices have in common. They keep the device fresh while they are shown. */
export function DevicePageFrame({
  name,
  model,
  appBar,
  isDashboard = false,
  hasHeader = true,
  trackingKey,
  children,
  banner,
}: DevicePageFrameProps) {
  const isLoadingInBackground = useStore("backgroundLoading");
  useEffect(() => {
    const id = model.get("id");
    ErrorReporter.addBreadcrumb({ category: name, message: id ? String(id) : "No Device Id" });
  }, [name, model]);

  return (
    <FetchManager model={model}>
      {({ progressShown, spinnerShown, spinnerMessage, showSpinner, hideSpinner, ...fetches }) => (
        <Page name={name} fullyLoaded>
          {appBar ?? <DeviceAppBar device={model} />}
          {spinnerShown && <SpinnerOverlay message={spinnerMessage} />}
          {(progressShown || (isDashboard && isLoadingInBackground)) && (
            <OverlayLinearProgress indeterminate />
          )}
          <ScrollableAreaWithPullToRefresh
            childrenAbove={hasHeader && <DetailsHeaderOffscreenOverscroll />}
            trackingKey={trackingKey}
            pullToRefreshDisabled={progressShown}
            onPullToRefresh={() => fetches.runPromiseWithProgress(fetches.fetchModelAndMaybeDetails)}
          >
            {children({ showSpinner, hideSpinner })}
          </ScrollableAreaWithPullToRefresh>
          {banner}
          <StaticSizedArea>
            <DeviceDetailsToolbar device={model} />
          </StaticSizedArea>
        </Page>
      )}
    </FetchManager>
  );
}

function DeviceAppBar({ device }: { device: Device }) {
  return (
    <AppBarWrapper>
      <CommonAppBarContainer
        title={device.get("name") ?? ""}
        isTitleEditable={device.isNameEditable()}
        resourceHref={device.url()}
      />
    </AppBarWrapper>
  );
}
