import type { Switch as SwitchFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Button } from "ov-components/Button";
import { Switch as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Switch";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { operate } from "./operate";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** A button that turns a device on or off. */
export function Switch(props: ControlProps<DeviceWith<typeof SwitchFeature>>) {
  const { model, isDetailed } = props;
  const { turnOn, turnOff, turningOnTemplate, turningOffTemplate } = useTexts(texts);
  const canSetSeparately = model.canSetOnAndOffSeparately();
  const [label, busyText, set] = model.isOn()
    ? [turnOff, turningOffTemplate, model.turnOff]
    : [turnOn, turningOnTemplate, model.turnOn];
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      {isDetailed && canSetSeparately ? (
        <div style={styles.pair}>
          <Button style={styles.half} onTap={() => operate(props, turningOnTemplate, model.turnOn)}>
            {turnOn}
          </Button>
          <Button style={styles.half} onTap={() => operate(props, turningOffTemplate, model.turnOff)}>
            {turnOff}
          </Button>
        </div>
      ) : (
        <DeviceControlButton
          buttonLabel={label}
          // Uses "toggle" only if there are no separate actions. If two users tap "Turn Off" at once, toggling twice
          // would turn the device on again.
          onTap={() => operate(props, busyText, canSetSeparately ? set : model.toggle)}
        />
      )}
    </CommonControlWrapper>
  );
}

const styles = prefixStyles({
  pair: { display: "flex", gap: "0.5em", fontSize: "0.8em" },
  half: Theme.Styles.flexStretchEqual,
});
