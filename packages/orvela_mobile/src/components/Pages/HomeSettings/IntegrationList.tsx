import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import { Formatter } from "orvela_mobile/formatter";
import { getSelfHref } from "orvela_mobile/framework/link";
import type { Integration, Location } from "orvela_mobile/models/location";
import { IconMinusSign } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { HomeSettings as texts } from "ov-components/Locales/sections/orvela_mobile/pages/HomeSettings";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { RichLabel } from "ov-components/RichLabel";
import { Theme } from "ov-components/Theme";

/** The third-party services with access to the building. */
export function IntegrationList({ building }: { building: Location }) {
  const { integrationsTitle, removeTemplate, removeQuestion, remove } = useTexts(texts);
  useChanges(building, "change:integrations");
  const integrations = building.get("integrations") ?? [];
  if (integrations.length === 0) return null;

  const askToRemove = (integration: Integration) =>
    showConfirmationDialog({
      message: template(removeQuestion, { name: integration.name }),
      confirmButtonText: remove,
      onConfirm: () => Dispatch("LOCATION_UNREGISTER_THIRDPARTY", getSelfHref(integration) ?? ""),
    });

  return (
    <ItemList
      id="integrations"
      title={integrationsTitle}
      showDividers
      style={{ padding: Theme.Padding.CONTENT }}
      items={integrations.map((integration) => ({
        id: getSelfHref(integration) ?? integration.name,
        label: (
          <RichLabel
            label={integration.name}
            description={Formatter.getFriendlyTimestamp(integration.created_at ?? "")}
          />
        ),
        children: (
          <NoStyleButton
            aria-label={template(removeTemplate, { name: integration.name })}
            onTap={() => askToRemove(integration)}
            style={{ padding: "0.5em" }}
          >
            <IconMinusSign />
          </NoStyleButton>
        ),
      }))}
    />
  );
}
