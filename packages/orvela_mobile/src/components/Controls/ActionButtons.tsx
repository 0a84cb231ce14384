import { IconFromServer } from "orvela_mobile/components/IconFromServer";
import type { ActionButtons as ActionButtonsFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Button } from "ov-components/Button";
import { ActionButtons as texts } from "ov-components/Locales/sections/orvela_mobile/controls/ActionButtons";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButtonGroup } from "./DeviceControlButtonGroup";
import { operate } from "./operate";
import { useAim } from "./useAim";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** Buttons whose texts and actions come from the server. */
export function ActionButtons(props: ControlProps<DeviceWith<typeof ActionButtonsFeature>>) {
  const { model, isDetailed } = props;
  const { tellingActionTemplate } = useTexts(texts);
  const actions = Object.entries(model.get("actions"));
  // The server may replace an action by its opposite.
  const isAimed = useAim(actions.map(([name, { button_text }]) => `${name} ${button_text}`).join());
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButtonGroup>
        {actions.map(([name, action]) => {
          const { icon, button_text, disabled } = action;
          const busyText = template(tellingActionTemplate, { action: button_text ?? "" });
          return (
            <Button
              key={name}
              disabled={disabled}
              style={styles.button}
              onTap={() => isAimed() && operate(props, busyText, () => model.performAction(action))}
            >
              {icon && <IconFromServer value={icon} />}
              {icon && button_text && <span style={{ flex: "none", width: "0.25em" }} />}
              <span style={styles.text}>{button_text}</span>
            </Button>
          );
        })}
      </DeviceControlButtonGroup>
    </CommonControlWrapper>
  );
}

const styles = prefixStyles({
  // Uses little padding, so that two buttons with icons fit on a tile.
  button: { padding: "0.5em 0.25em" },
  // The padding keeps the descenders of letters from being cut off.
  text: { ...Theme.Styles.textEllipsis, padding: "0.25em 0", margin: "-0.25em 0" },
});
