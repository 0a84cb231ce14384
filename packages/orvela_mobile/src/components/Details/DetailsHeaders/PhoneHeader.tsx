import { UserIcon } from "orvela_mobile/components/UserIcon";
import type { Phone } from "orvela_mobile/models/phone";
import { PhoneHeader as texts } from "ov-components/Locales/sections/orvela_mobile/PhoneHeader";
import { useTexts } from "ov-components/Locales/useTexts";
import { DetailsHeaderOffscreenOverscroll, DetailsHeaderWrapper } from "./DetailsHeaderWrapper";

export function PhoneHeader({ model }: { model: Phone }) {
  const { mobileUserLabel } = useTexts(texts);
  return (
    <div data-component-name="PhoneHeader">
      <DetailsHeaderOffscreenOverscroll />
      <DetailsHeaderWrapper>
        <UserIcon phone={model} style={{ fontSize: "5em" }} />
        <div className="details-status-description">{mobileUserLabel}</div>
      </DetailsHeaderWrapper>
    </div>
  );
}
