import { operate } from "orvela_mobile/components/Controls/operate";
import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { showOptionsOnceRead } from "orvela_mobile/components/Dialogs/OptionsOverlay";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Senvaro } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Button } from "ov-components/Button";
import { SenvaroExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/SenvaroExtra";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ExtraProps } from "./ExtraProps";

/** A button that opens the set-up of a room sensor. */
export function SenvaroExtra(props: ExtraProps<DeviceWith<typeof Senvaro>>) {
  const { model } = props;
  const { usingTemplate } = useTexts(texts);
  const finish = () => Dispatch("SHOW_TOAST", template(usingTemplate, { name: model.get("name") ?? "" }));

  const setUp = () => showOptionsOnceRead(() => model.createSenvaroSchema(), finish);

  return (
    <DetailsSection style={{ textAlign: "center" }}>
      <Button onTap={() => operate(props, "", setUp)}>SENVARO™</Button>
    </DetailsSection>
  );
}
