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
  /** The `id` of the thermostat that was changed. It is selected initially. */
  targetId: string | undefined;
  /** Whether a schedule is being applied, which is also possible for thermostats that are offline. */
  isSavingSchedule?: boolean;
  /** Called with the `device_identifier` of each chosen thermostat. The list is never empty. */
  onChoose: (identifiers: string[]) => void;
  onCancel?: () => void;
}

/** Opens a dialog in which thermostats of all buildings can be chosen. */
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
  // Gives the dialog its full height while the thermostats of other buildings are loading, so that the rows don't move.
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
    // Creates a separate layer. This fixes the position of the scroll bar in some Android web views, and keeps the
    // marks of partly selected rows above the white background.
    transform: "translate3d(0, 0, 0)",
  },
  title: { margin: "0 0 6px", fontSize: "1.15em", fontWeight: Theme.Font.WEIGHT_BOLD },
  list: { maxHeight: "50vh" },
  buttons: { display: "flex", justifyContent: "flex-end", gap: "0.5em", marginTop: 12 },
});
