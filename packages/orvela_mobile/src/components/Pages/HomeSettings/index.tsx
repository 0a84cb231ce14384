import { PageFrame } from "orvela_mobile/components/PageFrame";
import { EditPageFrame } from "orvela_mobile/components/PageFrame/EditPageFrame";
import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { history } from "orvela_mobile/history";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { Location } from "orvela_mobile/models/location";
import type { Schema } from "orvela_mobile/models/schema";
import { HomeSettings as texts } from "ov-components/Locales/sections/orvela_mobile/pages/HomeSettings";
import { useTexts } from "ov-components/Locales/useTexts";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { useEffect } from "react";
import { IntegrationList } from "./IntegrationList";

/** The settings of the current building. */
export function HomeSettings() {
  const { title } = useTexts(texts);
  const building = useStore("appState.currentLocation");
  if (!building) return <PageFrame name="HomeSettings" title={title} buttons={null} />;
  return <BuildingSettings key={building.cid} building={building} />;
}

function BuildingSettings({ building }: { building: Location }) {
  const { title } = useTexts(texts);
  const schema = useDetailsSchema(building);
  const integrations = <IntegrationList building={building} />;

  function leave() {
    Dispatch("REFRESH_LOCATION");
    history.goBack();
  }

  if (!schema) {
    return (
      <PageFrame
        name="HomeSettings"
        title={title}
        buttons={null}
        fullyLoaded={!building.get("detailsSchema")}
      >
        {integrations}
      </PageFrame>
    );
  }
  return (
    <EditPageFrame name="HomeSettings" schema={schema} onCommitted={leave}>
      {(form) => (
        <>
          <SchemaForm ref={form} schema={schema} />
          {integrations}
        </>
      )}
    </EditPageFrame>
  );
}

/** Returns the form for the building's details, or undefined until its current values have been loaded. */
function useDetailsSchema(building: Location): Schema | undefined {
  const [schema, setSchema] = usePageState<Schema | undefined>(
    `settings of ${building.cid}`,
    () => undefined,
  );
  const unmountSignal = useUnmountSignal();
  const isRead = schema !== undefined;
  useEffect(() => {
    const offered = building.get("detailsSchema");
    if (isRead || !offered) return;
    const read = async () => setSchema(await offered.prepare());
    Dispatch("RUN_PROMISE_WITH_SPINNER", read, undefined, unmountSignal);
  }, [building, isRead, setSchema, unmountSignal]);
  return schema;
}
