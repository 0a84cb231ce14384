import { PageFrame } from "orvela_mobile/components/PageFrame";
import { ThermostatTitle } from "orvela_mobile/components/TopBar/ThermostatTitle";
import { history } from "orvela_mobile/history";
import type { Device } from "orvela_mobile/models/device";
import { IconDisclosureArrowRight } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { ThermostatAlertsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatAlertsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** The list of alerts of a commercial thermostat, with links to their settings. */
export function ThermostatAlertsPage({ model }: { model: Device }) {
  const words = useTexts(texts);
  const kinds = [
    { id: "fault", label: words.faultAlert },
    { id: "highlowfault", label: words.highLowAlertTitle },
    { id: "humidityfault", label: words.humidityAlertTitle },
  ] as const;

  return (
    <PageFrame
      name="ThermostatAlertsPage"
      title={<ThermostatTitle>{words.title}</ThermostatTitle>}
      buttons={null}
      hasDemoBanner
    >
      <ItemList
        id="thermostat-alerts"
        showDividers
        style={styles.list}
        items={kinds.map(({ id, label }) => ({
          id,
          label,
          onTap: () => history.push(`/app/devices/thermostat-alerts/${id}`, { device: model }),
          children: <IconDisclosureArrowRight />,
        }))}
      />
    </PageFrame>
  );
}

const styles = prefixStyles({
  list: { ...Theme.Styles.column, padding: Theme.Padding.CONTENT },
});
