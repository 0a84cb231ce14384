import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import { DetailsHeaderOffscreenOverscroll } from "orvela_mobile/components/Details/DetailsHeaders/DetailsHeaderWrapper";
import { LivePageFrame } from "orvela_mobile/components/PageFrame/LivePageFrame";
import { DeviceDetailsToolbar } from "orvela_mobile/components/Toolbar/DeviceDetailsToolbar";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { Device } from "orvela_mobile/models/device";
import { type ReactNode, useEffect } from "react";

/** What the chooser of the details pages hands to each of them. */
export interface DevicePageProps {
  model: Device;
  /** A dashboard that shows its only device gives its own. A page that leaves it out names the device instead. */
  title?: string;
  isDashboard?: boolean;
}

interface DevicePageFrameProps extends DevicePageProps {
  name: string;
  /** Whether a header stands at the top of the body. */
  hasHeader?: boolean;
  trackingKey?: string;
  hasDemoBanner?: boolean;
  children: (callbacks: BusyCallbacks) => ReactNode;
}

/** What the details pages of all devices have in common. */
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
