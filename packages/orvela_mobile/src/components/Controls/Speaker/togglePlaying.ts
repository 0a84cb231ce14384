import type { Speaker } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";

export const togglePlaying = (speaker: DeviceWith<typeof Speaker>) =>
  speaker.get("is_playing") ? speaker.pause() : speaker.play();
