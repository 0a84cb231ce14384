import { showAlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges, useListChanges } from "orvela_mobile/flux_like/hooks";
import { Store } from "orvela_mobile/flux_like/store";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import type { Location } from "orvela_mobile/models/location";
import type { Schema } from "orvela_mobile/models/schema";
import { ItemList } from "ov-components/ItemList";
import { BuildingDetails as texts } from "ov-components/Locales/sections/orvela_mobile/details/BuildingDetails";
import { useTexts } from "ov-components/Locales/useTexts";
import { Section } from "ov-components/Section";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useEffect, useState } from "react";
import { DetailsHeaderContainer } from "./DetailsHeaders/DetailsHeaderContainer";

interface BuildingDetailsProps {
  model: Location;
  openBuildingEdit: (editSchema: Schema) => void;
  /** Called after the building was deleted. */
  onDelete: () => void;
}

/** The details of a building: its name, postal code and devices. */
export function BuildingDetails({ model, openBuildingEdit, onDelete }: BuildingDetailsProps) {
  useChanges(model, "change", "sync");
  const words = useTexts(texts);
  const isLoading = useFreshBuilding(model);
  const { name, postal_code, hasParsedChildCollections } = model.attributes;

  const edit = () => openOnceRead(() => model.fetch().then(() => model.createEditSchema()), openBuildingEdit);

  function askToDelete() {
    if (Store.session?.get("locations").length === 1) showAlertDialog({ message: words.minOneBuilding });
    else Dispatch("RUN_PROMISE_WITH_SPINNER", askToDeleteIfEmpty);
  }

  async function askToDeleteIfEmpty() {
    const isStillHere = rememberPlace();
    const deviceCount = await model.fetchDeviceCount();
    if (!isStillHere()) return;
    if (deviceCount > 0) return showAlertDialog({ message: words.hasDevicesCannotDelete });
    showConfirmationDialog({
      message: words.deleteConfirmation,
      confirmButtonText: words.delete,
      cancelOnBackgroundClick: false,
      cancelOnRequestClose: false,
      onConfirm: () => Dispatch("RUN_PROMISE_WITH_SPINNER", destroy),
    });
  }

  async function destroy() {
    const isStillHere = rememberPlace();
    await model.destroy({ wait: true });
    if (isStillHere()) onDelete();
  }

  return (
    <PageFrame
      name="BuildingDetails"
      title={name}
      buttons={{ onDelete: askToDelete, onEdit: edit }}
      progressShown={isLoading && !hasParsedChildCollections}
    >
      <DetailsHeaderContainer model={model} />
      <div style={styles.section}>
        <div style={Theme.Styles.column}>
          <Section label={words.buildingDetailsLabel}>
            <ItemList
              id="detail-items"
              style={styles.items}
              items={[
                { id: "name", label: words.nameLabel, children: name },
                { id: "postalCode", label: words.postalCodeLabel, children: postal_code },
                {
                  id: "devices",
                  label: words.devices,
                  children: <DeviceNames building={model} />,
                  style: styles.devices,
                  childWrapperStyle: styles.deviceNames,
                },
              ]}
            />
          </Section>
        </div>
      </div>
    </PageFrame>
  );
}

/**
 * Fetches the building, since the app only polls the current building. Returns whether the request is still running.
 */
function useFreshBuilding(building: Location): boolean {
  const [isLoading, setIsLoading] = useState(true);
  useEffect(() => {
    const finish = () => setIsLoading(false);
    building
      .fetch()
      .then(() => building.whenListsApplied())
      .then(finish, finish);
  }, [building]);
  return isLoading;
}

/** Lists the names of the building's devices. Shows "None" only after the devices were loaded. */
function DeviceNames({ building }: { building: Location }) {
  const { none } = useTexts(texts);
  const devices = building.get("devices");
  useListChanges(devices);
  if (devices.length === 0) return building.get("hasParsedChildCollections") ? none : null;
  return devices.map((device) => <div key={device.get("id")}>{device.get("name")}</div>);
}

const styles = prefixStyles({
  section: { borderTop: "1px solid #E3E3E3" },
  items: { fontSize: "0.85em" },
  devices: { alignItems: "flex-start" },
  deviceNames: { paddingTop: Theme.Padding.CONTENT },
});
