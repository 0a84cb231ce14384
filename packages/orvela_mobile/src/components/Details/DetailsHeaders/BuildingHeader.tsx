import type { Location } from "orvela_mobile/models/location";
import { BuildingHeader as texts } from "ov-components/Locales/sections/orvela_mobile/details/BuildingHeader";
import { useTexts } from "ov-components/Locales/useTexts";
import { DetailsHeaderOffscreenOverscroll, DetailsHeaderWrapper } from "./DetailsHeaderWrapper";

export function BuildingHeader({ model }: { model: Location }) {
  const { buildingConfiguration } = useTexts(texts);
  return (
    <div data-component-name="BuildingHeader">
      <DetailsHeaderOffscreenOverscroll />
      <DetailsHeaderWrapper>
        <div className="details-status-description">
          {buildingConfiguration} &gt; {model.get("name")}
        </div>
      </DetailsHeaderWrapper>
    </div>
  );
}
