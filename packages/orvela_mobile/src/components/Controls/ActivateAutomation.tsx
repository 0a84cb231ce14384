import type { ControlProps } from "orvela_mobile/components/Controls/ControlProps";
import { DeviceControlButton } from "orvela_mobile/components/Controls/DeviceControlButton";
import { operate } from "orvela_mobile/components/Controls/operate";
import { CommonControlWrapper } from "orvela_mobile/components/Controls/wrappers/CommonControlWrapper";
import type { Automation } from "orvela_mobile/models/automation";
import { ActivateAutomation as texts } from "ov-components/Locales/sections/orvela_mobile/controls/ActivateAutomation";
import { useTexts } from "ov-components/Locales/useTexts";

/** A button that runs an automation. */
export function ActivateAutomation(props: ControlProps<Automation>) {
  const { runNow, runningTemplate } = useTexts(texts);
  const run = () => operate(props, runningTemplate, () => props.model.activate());
  return (
    <CommonControlWrapper isDetailed={props.isDetailed}>
      <DeviceControlButton buttonLabel={runNow} onTap={run} />
    </CommonControlWrapper>
  );
}
