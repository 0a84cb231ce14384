import { operate } from "orvela_mobile/components/Controls/operate";
import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { showOptionsOnceRead } from "orvela_mobile/components/Dialogs/OptionsOverlay";
import type { Sprinkler } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Button } from "ov-components/Button";
import { SprinklerExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/SprinklerExtra";
import { useTexts } from "ov-components/Locales/useTexts";
import { SettingList } from "ov-components/SettingList";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ExtraProps } from "./ExtraProps";

/** The section for watering zones, and for the standby mode of a sprinkler. */
export function SprinklerExtra(props: ExtraProps<DeviceWith<typeof Sprinkler>>) {
  const { model } = props;
  const words = useTexts(texts);

  const chooseZones = () => showOptionsOnceRead(model.fetchWaterZonesSchema, model.readWatering);

  function flipStandby() {
    const isOn = Boolean(model.inStandbyMode());
    operate(props, isOn ? words.turningOffStandby : words.turningOnStandby, () =>
      model.enableStandbyMode(!isOn),
    );
  }

  const standby = {
    id: "standby",
    label: words.standbyMode,
    value: Boolean(model.inStandbyMode()),
    options: [
      { value: true, label: "" },
      { value: false, label: "" },
    ],
  };
  return (
    <DetailsSection>
      <div style={styles.buttons}>
        <Button onTap={() => operate(props, words.fetchingZones, chooseZones)}>{words.waterZones}</Button>
        <Button onTap={() => operate(props, words.stoppingWater, model.stopWater)}>
          {words.stopWatering}
        </Button>
      </div>
      <SettingList settings={[standby]} onChange={flipStandby} />
    </DetailsSection>
  );
}

const styles = prefixStyles({
  buttons: { display: "flex", flexWrap: "wrap", justifyContent: "center", gap: "0.5em", marginBottom: "1em" },
});
