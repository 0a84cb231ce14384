import { renderInDestroyableRoot } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { Dialog } from "ov-components/Dialog";
import { getLanguageSet } from "ov-components/Locales";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";
import { PickerRow } from "./PickerRow";
import { type Chosen, listBuildings, listIdentifiers, type Row, toggle } from "./thermostatRows";

interface PickerOptions {
  /** The `id` of the thermostat whose change is passed on. It is chosen from the start. */
  targetId: string | undefined;
  /** A schedule also reaches thermostats that are offline for the moment. */
  isSavingSchedule?: boolean;
  /** Receives the `device_identifier` of each chosen thermostat, never an empty list. */
  onChoose: (identifiers: string[]) => void;
  onCancel?: () => void;
}

/** Lets the user choose among the thermostats of all buildings. */
export function showVantorDevices({
  targetId,
  isSavingSchedule = false,
  onChoose,
  onCancel,
}: PickerOptions): void {
  const target = String(targetId);
  const buildings = listBuildings(Store.session?.get("locations") ?? [], Store.appState?.currentLocation, {
    targetId: target,
    isSavingSchedule,
  });

  renderInDestroyableRoot((destroy) => (
    <VantorDevicesGroupsDialog
      buildings={buildings}
      firstChosen={[target]}
      onApply={(identifiers) => {
        onChoose(identifiers);
        destroy();
        Dispatch("FAST_POPULATE_SESSION");
      }}
      onCancel={() => {
        onCancel?.();
        destroy();
      }}
    />
  ));
}

interface DialogProps {
  buildings: Row[];
  firstChosen: Chosen;
  onApply: (identifiers: string[]) => void;
  onCancel: () => void;
}

function VantorDevicesGroupsDialog({ buildings, firstChosen, onApply, onCancel }: DialogProps) {
  const [chosen, setChosen] = useState(firstChosen);
  const { TITLE } = useColors();
  const texts = getLanguageSet().orvela_mobile.dialogs.VantorDevicesGroupsDialog;
  const identifiers = listIdentifiers(buildings, chosen);

  return (
    <Dialog open onTapBackground={onCancel} onRequestClose={onCancel}>
      <div data-component-name="VantorDevicesGroupsDialog" style={styles.content}>
        <h1 style={{ ...styles.title, color: TITLE }}>{texts.thermostatsTitle}</h1>
        <ScrollableDiv style={styles.list}>
          {buildings.map((building) => (
            <PickerRow
              key={building.id}
              row={building}
              chosen={chosen}
              onTap={(row) => setChosen((latest) => toggle(row, latest))}
            />
          ))}
        </ScrollableDiv>
        <div style={styles.buttons}>
          <Button theme="ghost" onTap={onCancel}>
            {texts.cancel}
          </Button>
          <Button disabled={identifiers.length === 0} onTap={() => onApply(identifiers)}>
            {texts.apply}
          </Button>
        </div>
      </div>
    </Dialog>
  );
}

const styles = prefixStyles({
  content: {
    display: "flex",
    flexDirection: "column",
    maxWidth: "80vw",
    margin: 12,
    // Keeps the scroll bar in its place on some Android web views, and the partial marks above the white box.
    transform: "translate3d(0, 0, 0)",
  },
  title: { margin: "0 0 6px", fontSize: "1.15em", fontWeight: Theme.Font.WEIGHT_BOLD },
  list: { maxHeight: "50vh" },
  buttons: { display: "flex", justifyContent: "flex-end", gap: "0.5em", marginTop: 12 },
});
