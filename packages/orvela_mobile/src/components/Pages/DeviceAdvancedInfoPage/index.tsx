import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { Device } from "orvela_mobile/models/device";
import { AdvancedInfo } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { DeviceAdvancedInfoPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/DeviceAdvancedInfoPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { useEffect } from "react";
import { AdvancedInfoRow } from "./AdvancedInfoRow";
import { askForInfo } from "./askForInfo";

/** The page with technical data of a device, some of which are loaded on demand. */
export function DeviceAdvancedInfoPage({ device }: { device: Device }) {
  const { title } = useTexts(texts);
  return (
    <PageFrame name="DeviceAdvancedInfoPage" title={title} buttons={null}>
      {device.hasFeature(AdvancedInfo) && <AdvancedInfoItems device={device} />}
    </PageFrame>
  );
}

function AdvancedInfoItems({ device }: { device: DeviceWith<typeof AdvancedInfo> }) {
  useChanges(device, "change:advancedInfoLoading", "change:advancedInfoLoadedValues");
  useEffect(() => {
    leaveDrawingToEffect(device.setAdvancedInfoDisplayed);
    return () => leaveDrawingToEffect(device.unsetAdvancedInfoDisplayed);
  }, [device]);

  const loadingLabel = device.get("advancedInfoLoading");
  return (
    <DetailsSection>
      {device.getAdvancedInfoItems().map((item, index) => (
        <AdvancedInfoRow
          // biome-ignore lint/suspicious/noArrayIndexKey: several items may have the same label
          key={index}
          item={item}
          loaded={device.getAdvancedInfoLoadedValue(item.label ?? "")}
          isLoading={loadingLabel !== undefined && loadingLabel === item.label}
          onTap={loadingLabel === undefined ? () => askForInfo(device, item) : undefined}
        />
      ))}
    </DetailsSection>
  );
}
