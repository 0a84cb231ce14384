import type { Options } from "highcharts";
import { buildSettings } from "orvela_mobile/build_settings";
import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import type { SolarPanel } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Chart } from "ov-components/Chart";
import { ItemList } from "ov-components/ItemList";
import { SolarPanelExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/SolarPanelExtra";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { Panel } from "ov-components/Panel";
import { useEffect, useMemo } from "react";
import type { ExtraProps } from "./ExtraProps";

type SolarDevice = DeviceWith<typeof SolarPanel>;

/** The section for the production of solar panels, or a hint how to set them up. */
export function SolarPanelExtra({ model }: ExtraProps<SolarDevice>) {
  useEffect(() => {
    model.fetch().catch(() => {});
  }, [model]);
  return model.get("is_setup") ? <Production model={model} /> : <SetupHint />;
}

function SetupHint() {
  const { notSetUp, logInTemplate } = useTexts(texts);
  const [before, after] = logInTemplate.split("#{PORTAL}#");
  const portal = buildSettings.publicWebSite;
  return (
    <Panel>
      <p>{notSetUp}</p>
      <p>
        {before}
        <a href={portal} target="_blank" rel="noopener noreferrer">
          {portal}
        </a>
        {after}
      </p>
    </Panel>
  );
}

function Production({ model }: { model: SolarDevice }) {
  const words = useTexts(texts);
  const saved = (dollars: unknown) => template(words.savedTemplate, { dollars: readFigure(dollars) });
  const items = [
    {
      id: "current",
      label: words.current,
      children: `${readFigure(model.get("energy_production_current"))} kW`,
    },
    {
      id: "today",
      label: words.today,
      children: (
        <TwoLines
          first={`${readFigure(model.get("energy_production_today"))} kW`}
          second={saved(model.get("dollars_saved_today"))}
        />
      ),
    },
    { id: "month", label: words.month, children: `${readFigure(model.get("energy_production_month"))} kWh` },
    {
      id: "life",
      label: words.lifetime,
      children: (
        <TwoLines
          first={`${readFigure(model.get("energy_production_lifetime"))} kWh`}
          second={saved(model.get("dollars_saved_lifetime"))}
        />
      ),
    },
  ];
  return (
    <DetailsSection label={words.summary}>
      <ItemList id="summary" items={items} />
      <HistoryChart config={model.get("history_chart")} />
    </DetailsSection>
  );
}

function TwoLines({ first, second }: { first: string; second: string }) {
  return (
    <>
      {first}
      <br />
      {second}
    </>
  );
}

function HistoryChart({ config }: { config: Options | undefined }) {
  const { history } = useTexts(texts);
  // Memoised, since a new object would create a new chart with each change of the device.
  const withoutLegend = useMemo(
    () => config && { ...config, legend: { ...config.legend, enabled: false } },
    [config],
  );
  if (!withoutLegend) return null;
  return (
    <DetailsSection label={history}>
      <Chart config={withoutLegend} />
    </DetailsSection>
  );
}

/** The server's value, or "--" if it is 0 or missing. */
const readFigure = (figure: unknown) => String(figure || "--");
