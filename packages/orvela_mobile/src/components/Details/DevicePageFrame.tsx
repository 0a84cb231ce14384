import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import { DetailsHeaderOffscreenOverscroll } from "orvela_mobile/components/Details/DetailsHeaders/DetailsHeaderWrapper";
import { LivePageFrame } from "orvela_mobile/components/PageFrame/LivePageFrame";
import { DeviceDetailsToolbar } from "orvela_mobile/components/Toolbar/DeviceDetailsToolbar";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { Device } from "orvela_mobile/models/device";
import { type ReactNode, useEffect } from "react";

/** The props of the pages for devices. */
export interface DevicePageProps {
  model: Device;
  /** The title if a dashboard shows this page instead of a single tile. The default is the device's name. */
  title?: string;
  isDashboard?: boolean;
}

interface DevicePageFrameProps extends DevicePageProps {
  name: string;
  /** Whether the page begins with a header. */
  hasHeader?: boolean;
  trackingKey?: string;
  hasDemoBanner?: boolean;
  children: (callbacks: BusyCallbacks) => ReactNode;
}

/** The common frame of the pages for devices. */
export function DevicePageFrame({ model, title, hasHeader = true, children, ...page }: DevicePageFrameProps) {
  const { name } = page;
  useEffect(() => {
    const id = model.get("id");
    ErrorReporter.addBreadcrumb({ category: name, message: id ? String(id) : "No Device Id" });
  }, [name, model]);

  return (
    <LivePageFrame
      {...page}
      model={model}
      title={title ?? model.get("name") ?? ""}
      renames={title === undefined && model.isNameEditable() ? model : undefined}
      childrenAbove={hasHeader && <DetailsHeaderOffscreenOverscroll />}
      footer={<DeviceDetailsToolbar device={model} />}
    >
      {({ showSpinner, hideSpinner }) => children({ showSpinner, hideSpinner })}
    </LivePageFrame>
  );
}
