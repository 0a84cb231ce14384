import { renderInDestroyableRoot } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { Dialog } from "ov-components/Dialog";
import { LinearProgress } from "ov-components/LinearProgress";
import { VantorDevicesGroupsDialog as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/VantorDevicesGroupsDialog";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { Theme } from "ov-components/Theme";
import { dialogButtonsRef } from "ov-components/utils/bottomBar";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";
import { PickerRow } from "./PickerRow";
import { type Chosen, listIdentifiers, toggle } from "./thermostatRows";
import { useBuildingRows } from "./useBuildingRows";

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
export function showVantorDevices(options: PickerOptions): void {
  renderInDestroyableRoot((destroy) => <VantorDevicesGroupsDialog {...options} onClose={destroy} />);
}

function VantorDevicesGroupsDialog(props: PickerOptions & { onClose: () => void }) {
  const { onChoose, onCancel, onClose } = props;
  const targetId = String(props.targetId);
  const { rows, isLoading } = useBuildingRows({
    targetId,
    isSavingSchedule: props.isSavingSchedule ?? false,
  });
  // Rows of other buildings that come in must not move the others away from under the finger.
  const [growsLater] = useState(isLoading);
  const [chosen, setChosen] = useState<Chosen>([targetId]);
  const { TITLE } = useColors();
  const words = useTexts(texts);
  const identifiers = listIdentifiers(rows, chosen);

  const apply = () => {
    onChoose(identifiers);
    onClose();
  };
  const cancel = () => {
    onCancel?.();
    onClose();
  };

  return (
    <Dialog open onTapBackground={cancel} onRequestClose={cancel}>
      <div data-component-name="VantorDevicesGroupsDialog" style={styles.content}>
        <h1 style={{ ...styles.title, color: TITLE }}>{words.thermostatsTitle}</h1>
        {growsLater && (
          <div style={{ visibility: isLoading ? undefined : "hidden" }}>
            <LinearProgress indeterminate />
          </div>
        )}
        <ScrollableDiv style={{ ...styles.list, height: growsLater ? styles.list.maxHeight : undefined }}>
          {rows.map((building) => (
            <PickerRow
              key={building.id}
              row={building}
              chosen={chosen}
              onTap={(row) => setChosen((latest) => toggle(row, latest))}
            />
          ))}
        </ScrollableDiv>
        <div ref={dialogButtonsRef} style={styles.buttons}>
          <Button theme="ghost" onTap={cancel}>
            {words.cancel}
          </Button>
          <Button disabled={identifiers.length === 0} onTap={apply}>
            {words.apply}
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
