import type { ControlProps } from "orvela_mobile/components/Controls/ControlProps";
import { DeviceControlButton } from "orvela_mobile/components/Controls/DeviceControlButton";
import { runBusy } from "orvela_mobile/components/Controls/runBusy";
import { CommonControlWrapper } from "orvela_mobile/components/Controls/wrappers/CommonControlWrapper";
import type { Automation } from "orvela_mobile/models/automation";

/** Runs an automation right away. */
export function ActivateAutomation({ model, isDetailed, ...callbacks }: ControlProps<Automation>) {
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel="Run Now"
        onTap={() => runBusy(callbacks, `Running '${model.get("name")}'`, () => model.activate())}
      />
    </CommonControlWrapper>
  );
}
