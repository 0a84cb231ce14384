import { Button } from "ov-components/Button";
import { IconCheckmark, IconMinusSign, IconPlusSign, IconUndo } from "ov-components/Icons";
import { Footer as texts } from "ov-components/Locales/sections/ov_components/schedules/Footer";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface ThermostatScheduleControlFooterProps {
  canAddRemovePeriods: boolean;
  /** Whether the user is choosing a period to add or remove. Meanwhile the schedule can't be applied or cancelled. */
  isChoosingPeriod: boolean;
  undoDisabled: boolean;
  onAddPeriod: () => void;
  onRemovePeriod: () => void;
  /** Called when the user has finished adding or removing periods. */
  onDone: () => void;
  onUndo: () => void;
  onCancel: () => void;
  onApply: () => void;
}

export function ThermostatScheduleControlFooter(props: ThermostatScheduleControlFooterProps) {
  const { canAddRemovePeriods, isChoosingPeriod, undoDisabled } = props;
  const { addPeriod, removePeriod, done, undo, cancelButton, applyButton } = useTexts(texts);
  return (
    <div data-component-name="Footer" style={styles.row}>
      <div style={styles.secondary}>
        {canAddRemovePeriods && !isChoosingPeriod && (
          <>
            <SecondaryButton icon={<IconPlusSign />} label={addPeriod} onTap={props.onAddPeriod} />
            <SecondaryButton icon={<IconMinusSign />} label={removePeriod} onTap={props.onRemovePeriod} />
          </>
        )}
        {isChoosingPeriod && <SecondaryButton icon={<IconCheckmark />} label={done} onTap={props.onDone} />}
        <SecondaryButton icon={<IconUndo />} label={undo} disabled={undoDisabled} onTap={props.onUndo} />
      </div>
      <div style={styles.primary}>
        <Button theme="minimal" disabled={isChoosingPeriod} onTap={props.onCancel}>
          {cancelButton}
        </Button>
        <Button disabled={isChoosingPeriod} onTap={props.onApply} style={{ marginLeft: 8 }}>
          {applyButton}
        </Button>
      </div>
    </div>
  );
}

interface SecondaryButtonProps {
  icon: ReactNode;
  label: string;
  disabled?: boolean;
  onTap: () => void;
}

function SecondaryButton({ icon, label, ...button }: SecondaryButtonProps) {
  return (
    <Button theme="flat" {...button}>
      <RichLabel icon={icon} label={label} />
    </Button>
  );
}

const styles = prefixStyles({
  row: { display: "flex", flexWrap: "wrap", justifyContent: "flex-end" },
  secondary: { flex: "1 1 auto", marginTop: "0.25em", fontSize: 14 },
  primary: { flex: "0 0 auto", marginTop: "0.25em", whiteSpace: "nowrap" },
});
