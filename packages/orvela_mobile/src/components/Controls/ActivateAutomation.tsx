import type { ControlProps } from "orvela_mobile/components/Controls/ControlProps";
import { DeviceControlButton } from "orvela_mobile/components/Controls/DeviceControlButton";
import { runBusy } from "orvela_mobile/components/Controls/runBusy";
import { CommonControlWrapper } from "orvela_mobile/components/Controls/wrappers/CommonControlWrapper";
import type { Automation } from "orvela_mobile/models/automation";
import { ActivateAutomation as texts } from "ov-components/Locales/sections/orvela_mobile/controls/ActivateAutomation";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";

/** Runs an automation right away. */
export function ActivateAutomation({ model, isDetailed, ...callbacks }: ControlProps<Automation>) {
  const { runNow, runningTemplate } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel={runNow}
        onTap={() =>
          runBusy(callbacks, template(runningTemplate, { name: model.get("name") ?? "" }), () =>
            model.activate(),
          )
        }
      />
    </CommonControlWrapper>
  );
}
