import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { Dialog } from "ov-components/Dialog";
import { EditableText } from "ov-components/EditableText";
import { addColon } from "ov-components/Locales/addColon";
import { EditPeriod as texts } from "ov-components/Locales/sections/ov_components/schedules/EditPeriod";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { Theme } from "ov-components/Theme";
import type { SetpointLimits } from "ov-components/Thermostat/setpoints";
import { ThermostatSetpoints } from "ov-components/Thermostat/ThermostatSetpoints";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useRef } from "react";
import { getFriendlyTimestampWithMeridiem, type PeriodSetpoints, type ScheduleDays } from "./_utils";
import { DayButton } from "./DayButton";
import {
  getDaysWithMatchingPeriod,
  getNextPeriodInSchedule,
  updatePeriodOnSelectedDays,
} from "./matchingPeriods";
import type { PeriodPlace } from "./movePeriods";

/** The period that is being edited, with the values that the user has entered so far. */
export interface PeriodEdit {
  place: PeriodPlace;
  name: string;
  value?: PeriodSetpoints;
  selectedDays: boolean[];
}

interface EditPeriodProps extends SetpointLimits {
  days: ScheduleDays;
  edit: PeriodEdit;
  onChange: (changes: Partial<PeriodEdit>) => void;
  canEditPeriodNames: boolean;
  maxPeriodNameLength?: number;
  setpointIncrement?: number;
  setpointDelta?: number;
  /** Called with the changed schedule. */
  onApply: (days: ScheduleDays) => void;
  onCancel: () => void;
  /** Called with the reason why a name isn't valid. Call `onRead` when the user has closed the message. */
  onError: (message: string, onRead: () => void) => void;
}

/** The characters that thermostats can display. */
const ALPHANUMERIC = /^[a-z0-9 ]+$/i;

export function beginPeriodEdit(days: ScheduleDays, place: PeriodPlace): PeriodEdit {
  const { name = "", value } = days[place.dayIndex].periods[place.periodIndex];
  return { place, name, value, selectedDays: findOfferedDays(days, place) };
}

const findOfferedDays = (days: ScheduleDays, place: PeriodPlace) =>
  getDaysWithMatchingPeriod(days, place).map((match) => match !== undefined);

/**
 * A dialog that changes the name and the setpoints of a period, and of identical periods on other selected days. The
 * phone's Back button doesn't close it, since the entered values would be lost.
 */
export function EditPeriod(props: EditPeriodProps) {
  return (
    <Dialog open>
      <Editor {...props} />
    </Dialog>
  );
}

function Editor(props: EditPeriodProps) {
  const { days, edit, onChange, canEditPeriodNames, maxPeriodNameLength, onApply, onCancel, onError } = props;
  const { place, name, value, selectedDays } = edit;
  const { SECONDARY, LABEL } = useColors();
  const words = useTexts(texts);
  const period = days[place.dayIndex].periods[place.periodIndex];
  const nameBox = useRef<HTMLDivElement>(null);
  const isRefusalUnread = useRef(false);
  const offeredDays = findOfferedDays(days, place);
  const restoreName = () => onChange({ name: period.name ?? "" });

  /** Returns whether the name is valid. If it isn't, shows why and restores the old name. */
  function checkName() {
    if (ALPHANUMERIC.test(name)) return true;
    isRefusalUnread.current = true;
    onError(name ? words.noSpecialCharacters : words.cannotBeBlank, () => {
      isRefusalUnread.current = false;
    });
    restoreName();
    return false;
  }

  function apply() {
    // Applies nothing until the user has read the message about an invalid name. The tap on "Apply" may have caused
    // this message itself: it takes the focus from the input, and the name is then checked.
    if (!isRefusalUnread.current && checkName())
      onApply(updatePeriodOnSelectedDays(days, { ...period, name, value }, selectedDays));
  }

  return (
    <ScrollableDiv data-component-name="EditPeriod" style={styles.box}>
      <div style={styles.title}>
        <div ref={nameBox} data-component-section="period-name" style={{ ...styles.name, color: SECONDARY }}>
          <EditableText
            value={name}
            disabled={!canEditPeriodNames}
            inputSize={10}
            maxWidth="100%"
            maxTextLength={maxPeriodNameLength}
            onChange={(newName) => onChange({ name: newName })}
            // Doesn't check the name if the edit has ended because the dialog closes, as for the app lock.
            onEditEnd={() => nameBox.current && checkName()}
            onEditCancel={restoreName}
          />
        </div>
        <div style={styles.times}>
          <span data-component-section="start-time">{getFriendlyTimestampWithMeridiem(period.time)}</span>
          {" - "}
          <span data-component-section="end-time">
            {getFriendlyTimestampWithMeridiem(getNextPeriodInSchedule(days, place).time)}
          </span>
        </div>
      </div>
      <ThermostatSetpoints
        setpointHeat={value?.heat}
        setpointCool={value?.cool}
        setpointHeatMin={props.setpointHeatMin}
        setpointHeatMax={props.setpointHeatMax}
        setpointCoolMin={props.setpointCoolMin}
        setpointCoolMax={props.setpointCoolMax}
        setpointIncrement={props.setpointIncrement}
        setpointDelta={props.setpointDelta}
        changeBufferMs={0}
        onChangesEnded={({ setpointHeat, setpointCool }) =>
          onChange({ value: { heat: setpointHeat ?? undefined, cool: setpointCool ?? undefined } })
        }
      />
      <div style={{ ...styles.label, color: LABEL }}>{addColon(words.applyChanges)}</div>
      <div data-component-section="days" style={styles.days}>
        {days.map((day, index) => (
          <DayButton
            key={day.name}
            name={day.name}
            isDisabled={!offeredDays[index]}
            isSelected={selectedDays[index]}
            onTap={() =>
              onChange({ selectedDays: selectedDays.map((isSelected, at) => isSelected !== (at === index)) })
            }
          />
        ))}
      </div>
      <div style={styles.buttons}>
        <Button theme="minimal" onTap={onCancel}>
          {words.cancel}
        </Button>
        <Button disabled={!selectedDays.includes(true)} onTap={apply}>
          {words.apply}
        </Button>
      </div>
    </ScrollableDiv>
  );
}

const styles = prefixStyles({
  box: {
    boxSizing: "border-box",
    width: "96vw",
    maxWidth: 362,
    maxHeight: "96vh",
    padding: `8px 8px calc(8px + ${Theme.Padding.SAFE_AREA_BOTTOM})`,
  },
  title: { display: "flex", alignItems: "center", marginBottom: 24 },
  name: { flex: "1 1 0", minWidth: 0 },
  times: { flex: "none", fontSize: 15 },
  label: { marginTop: 30, fontSize: 16 },
  days: { display: "flex", marginBottom: 32, overflowX: "auto" },
  buttons: { display: "flex", flexWrap: "wrap", justifyContent: "flex-end", gap: 8 },
});
