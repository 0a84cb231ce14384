import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import type { Speaker } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { IconPlay } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { SpeakerExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/SpeakerExtra";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ExtraProps } from "./ExtraProps";

/** The section for a speaker's favourites, which are played with one tap. */
export function SpeakerExtra({ model }: ExtraProps<DeviceWith<typeof Speaker>>) {
  const { favorites } = useTexts(texts);
  const items = (model.get("favorites") ?? []).map((title) => ({
    id: title,
    label: title,
    children: <IconPlay />,
    onTap: () => model.playFavorite(title),
  }));
  return (
    <DetailsSection label={favorites}>
      <ItemList id="favorites" items={items} />
    </DetailsSection>
  );
}
