import { Checkbox } from "ov-components/Checkbox";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { CollapsableList } from "ov-components/Vantor/CollapsibleList";
import { PartialCheckbox } from "ov-components/Vantor/PartialCheckbox";
import { type Chosen, type Row, readBox } from "./thermostatRows";

interface PickerRowProps {
  row: Row;
  chosen: Chosen;
  onTap: (row: Row) => void;
}

/** A row of the thermostat picker with its nested rows. */
export function PickerRow({ row, chosen, onTap }: PickerRowProps) {
  const box = <RowCheckbox row={row} chosen={chosen} onTap={onTap} />;
  if (!row.rows?.length) return <CollapsableList open items={box} />;
  return (
    <CollapsableList
      open
      header={box}
      items={row.rows.map((each) => <PickerRow key={each.id} row={each} chosen={chosen} onTap={onTap} />)}
    />
  );
}

function RowCheckbox({ row, chosen, onTap }: PickerRowProps) {
  const { checked, partial, disabled } = readBox(row, chosen);
  return (
    <NoStyleButton
      role="checkbox"
      aria-checked={partial ? "mixed" : checked}
      disabled={disabled}
      onTap={disabled ? undefined : () => onTap(row)}
      style={styles.row}
    >
      <div style={Theme.Styles.flexLayout}>
        <div aria-hidden style={styles.boxes}>
          <Checkbox checked={checked} disabled={disabled} tabIndex={undefined} />
          <PartialCheckbox checked={partial} style={styles.partialMark} />
        </div>
        <div style={{ ...styles.label, ...(disabled && styles.disabledLabel) }}>{row.name}</div>
      </div>
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  row: { display: "block", maxWidth: "100%", padding: "6px 0", textAlign: "left" },
  boxes: { position: "relative", flex: "none" },
  // Places the mark of a partly selected row behind the transparent checkbox.
  partialMark: { position: "absolute", top: 0, left: 0, zIndex: -1 },
  // Long names wrap instead of being shortened, since many differ only at their end.
  label: { padding: "0 8px", overflowWrap: "anywhere" },
  disabledLabel: { color: "#dbdbdb" },
});
