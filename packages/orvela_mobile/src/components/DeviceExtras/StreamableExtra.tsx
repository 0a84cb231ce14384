import { operate } from "orvela_mobile/components/Controls/operate";
import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import type { Streamable } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { IconMovie } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { StreamableExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/StreamableExtra";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { RichLabel } from "ov-components/RichLabel";
import { Toggle } from "ov-components/Toggle";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ExtraProps } from "./ExtraProps";

/** The section that turns the streaming of a partner's camera on and off. */
export function StreamableExtra(props: ExtraProps<DeviceWith<typeof Streamable>>) {
  const { model } = props;
  const { streamingEnabled, enabling, disabling } = useTexts(texts);
  const isStreaming = model.isStreaming();
  const isDisabled = !model.isConnected();
  const flip = () => operate(props, isStreaming ? disabling : enabling, model.toggleStreaming);
  const item = {
    id: "streaming",
    label: (
      <NoStyleButton aria-pressed={isStreaming} disabled={isDisabled} onTap={flip} style={styles.label}>
        <RichLabel icon={<IconMovie />} label={streamingEnabled} />
      </NoStyleButton>
    ),
    children: (
      <Toggle aria-label={streamingEnabled} checked={isStreaming} disabled={isDisabled} onChange={flip} />
    ),
  };
  return (
    <DetailsSection>
      <ItemList id="streaming" items={[item]} />
    </DetailsSection>
  );
}

const styles = prefixStyles({
  label: { display: "block", width: "100%", textAlign: "left" },
});
