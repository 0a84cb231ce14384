import type { WindowShadeOpenCloseStop as WindowShadeFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Button } from "ov-components/Button";
import { IconChevronDown, IconChevronUp, IconCircle } from "ov-components/Icons";
import { Valve as valveTexts } from "ov-components/Locales/sections/orvela_mobile/controls/Valve";
import { WindowShade as texts } from "ov-components/Locales/sections/orvela_mobile/controls/WindowShade";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButtonGroup } from "./DeviceControlButtonGroup";
import { operate } from "./operate";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** Buttons that open, close and stop a window shade. */
export function WindowShadeOpenCloseStop(props: ControlProps<DeviceWith<typeof WindowShadeFeature>>) {
  const { model, isDetailed } = props;
  const { stop, stoppingTemplate } = useTexts(texts);
  const { open, close, openingTemplate, closingTemplate } = useTexts(valveTexts);
  const buttons = [
    { label: close, Icon: IconChevronDown, busyText: closingTemplate, operation: model.close },
    { label: stop, Icon: IconCircle, busyText: stoppingTemplate, operation: model.stop },
    { label: open, Icon: IconChevronUp, busyText: openingTemplate, operation: model.open },
  ];
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButtonGroup>
        {buttons.map(({ label, Icon, busyText, operation }) => (
          <Button
            key={label}
            aria-label={label}
            style={{ lineHeight: 0 }}
            onTap={() => operate(props, busyText, operation)}
          >
            <Icon />
          </Button>
        ))}
      </DeviceControlButtonGroup>
    </CommonControlWrapper>
  );
}
