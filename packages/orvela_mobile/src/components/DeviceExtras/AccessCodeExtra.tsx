import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { ConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import type { AccessCode } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { useColors } from "ov-components/ColorsProvider";
import { IconDisclosureArrowRight, IconMinusSign } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { AccessCodeExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/AccessCodeExtra";
import { useTexts } from "ov-components/Locales/useTexts";
import { useState } from "react";
import type { ExtraProps } from "./ExtraProps";

/** The section for the codes of a lock, one of which may be temporary. */
export function AccessCodeExtra({ model }: ExtraProps<DeviceWith<typeof AccessCode>>) {
  const words = useTexts(texts);
  const { RED } = useColors();
  const [isAsking, setIsAsking] = useState(false);
  const hasCode = model.hasTemporaryAccessCode();

  function remove() {
    setIsAsking(false);
    Dispatch("RUN_PROMISE_WITH_SPINNER", () => model.removeTemporaryAccessCode());
  }

  const items = [
    // Older locks only have a temporary code, so they get no link to the users' codes.
    model.getAccessCodes() && {
      id: "set-codes",
      label: words.setUserCodes,
      children: <IconDisclosureArrowRight />,
      onTap: () => history.push("/app/devices/user-codes", { device: model }),
    },
    hasCode
      ? {
          id: "temp-code",
          label: words.temporaryCode,
          children: (
            <>
              {"*".repeat(model.getAccessCodeLength() ?? 0)} <IconMinusSign style={{ color: RED }} />
            </>
          ),
          onTap: () => setIsAsking(true),
        }
      : {
          id: "temp-code",
          label: words.temporaryCode,
          children: <IconDisclosureArrowRight />,
          onTap: () => history.push("/app/devices/temporary-code-edit", { device: model }),
        },
  ].filter((item) => item !== undefined);

  return (
    <DetailsSection label={words.accessCodes}>
      <ItemList id="access-codes" items={items} style={{ fontSize: "0.85em" }} />
      <ConfirmationDialog
        open={isAsking}
        message={words.removeTemporaryCode}
        onConfirm={remove}
        onCancel={() => setIsAsking(false)}
      />
    </DetailsSection>
  );
}
