import { runBusy } from "orvela_mobile/components/Controls/runBusy";
import { useBusy } from "orvela_mobile/components/Controls/useBusy";
import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { isDeepEqual } from "orvela_mobile/framework/deep_equal";
import type { Colored } from "orvela_mobile/models/mixins/device_features";
import type { LightColor } from "orvela_mobile/models/mixins/device_features/colored";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { Outbox } from "orvela_mobile/models/outbox";
import { ColorPicker } from "ov-components/ColorPicker";
import { SectionSpinnerOverlay } from "ov-components/SectionSpinnerOverlay";
import { useChangeCycle } from "ov-components/utils/useChangeCycle";
import { useRef, useState } from "react";
import type { ExtraProps } from "./ExtraProps";

/** How long after the user's latest change the new colour is sent to the light, in milliseconds. */
const QUIET_TIME = 3000;
const OFF = { warm: 0, cool: 0, red: 0, green: 0, blue: 0 };

/** The section for the colour of a light. */
export function ColoredBulbExtra({ model }: ExtraProps<DeviceWith<typeof Colored>>) {
  const [choice, setChoice] = useState<LightColor>();
  const sending = useBusy(model, "color");
  const unsent = useRef<LightColor>(undefined);
  const edit = useRef<ReturnType<Outbox["beginEdit"]>>(undefined);
  const shownColor = { ...OFF, ...(choice ?? model.get("color")) };

  const change = useChangeCycle({
    quietTime: QUIET_TIME,
    onStart() {
      edit.current = model.outbox.beginEdit(() => change.finish());
    },
    onEnd() {
      const color = unsent.current;
      unsent.current = undefined;
      if (edit.current?.end() && color) send(color);
    },
  });

  function endDrag({ previewColor: _, ...color }: typeof OFF & { previewColor: string }) {
    if (!isDeepEqual(color, shownColor)) {
      unsent.current = color;
      setChoice(color);
    }
    change.release();
    if (!unsent.current) change.finish();
  }

  function send(color: LightColor) {
    setChoice(undefined);
    runBusy(sending.callbacks, undefined, () => model.syncColor(color));
  }

  return (
    <DetailsSection style={{ isolation: "isolate" }}>
      {sending.isBusy && <SectionSpinnerOverlay />}
      <ColorPicker {...shownColor} bulb showWarmCool showRGB onDragStart={change.hold} onDragEnd={endDrag} />
    </DetailsSection>
  );
}
