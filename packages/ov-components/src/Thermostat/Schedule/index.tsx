import { useLatest } from "ov-components/utils/useLatest";
import { type RefObject, useLayoutEffect, useState } from "react";
import { type ScheduleDays, STYLE_MIN_SCHEDULE_WIDTH } from "./_utils";
import { addOrvelaPeriod, addVantorPeriod, type PeriodLimits } from "./addPeriod";
import { EditOverlay } from "./EditOverlay";
import { moveStart, type PeriodPlace } from "./movePeriods";
import { removePeriod } from "./removePeriod";
import { Schedule } from "./Schedule";
import { showFirstStart } from "./showFirstStart";
import type { StartMover } from "./TimeHandle";

interface ThermostatScheduleProps extends Partial<PeriodLimits> {
  schedule: ScheduleDays;
  isCommercial: boolean;
  /** Called with the place of a tapped period. */
  onOpenPeriod?: (place: PeriodPlace) => void;
  /** Whether the user is choosing the period in which to add a new one. */
  isAddingPeriod: boolean;
  isRemovingPeriod: boolean;
  /** The `ref` for the element that scrolls horizontally. */
  scrollableRef: RefObject<HTMLElement | null>;
  /** Called with the changed schedule, which the parent has to pass back as `schedule`. */
  onChangeSchedule: (days: ScheduleDays) => void;
  /** Called with the reason why a period can't be added or removed. */
  onError: (message: string) => void;
}

/** Shows a thermostat's weekly schedule and lets the user move, add and remove periods. */
export function ThermostatSchedule(props: ThermostatScheduleProps) {
  const { schedule, isCommercial, isAddingPeriod, isRemovingPeriod, scrollableRef } = props;
  const latest = useLatest(props);
  const [mover] = useState<StartMover>(() => ({
    getDayWidth: () => scrollableRef.current?.scrollWidth ?? STYLE_MIN_SCHEDULE_WIDTH,
    move(start, move) {
      const { schedule, isCommercial, onChangeSchedule } = latest.current;
      const changed = moveStart(schedule, start, move, isCommercial);
      if (changed) onChangeSchedule(changed);
      return changed !== undefined;
    },
  }));

  const [openPeriod] = useState(() => ({ dayIndex, periodIndex }: PeriodPlace) => {
    const { schedule, onOpenPeriod } = latest.current;
    if (periodIndex >= 0) return onOpenPeriod?.({ dayIndex, periodIndex });
    const dayBefore = (dayIndex || schedule.length) - 1;
    onOpenPeriod?.({ dayIndex: dayBefore, periodIndex: schedule[dayBefore].periods.length - 1 });
  });

  useLayoutEffect(() => {
    const { schedule, isCommercial } = latest.current;
    if (scrollableRef.current) showFirstStart(scrollableRef.current, schedule, isCommercial);
  }, [latest, scrollableRef]);

  function addPeriod(place: PeriodPlace) {
    const add = isCommercial ? addVantorPeriod : addOrvelaPeriod;
    // Thermostats that don't limit the number of periods send null. A default limit then applies.
    report(
      add(schedule, place, {
        maxPeriodsPerDay: props.maxPeriodsPerDay ?? 6,
        maxOccPeriodsPerDay: props.maxOccPeriodsPerDay ?? 3,
        newPeriodDuration: props.newPeriodDuration ?? 60,
      }),
    );
  }

  function report(result: ScheduleDays | string) {
    if (typeof result === "string") props.onError(result);
    else props.onChangeSchedule(result);
  }

  return (
    <div data-component-name="ThermostatSchedule">
      <Schedule
        days={schedule}
        isCommercial={isCommercial}
        mover={mover}
        scrollableRef={scrollableRef}
        onOpenPeriod={props.onOpenPeriod && openPeriod}
        overlay={
          (isAddingPeriod || isRemovingPeriod) && (
            <EditOverlay
              days={schedule}
              isCommercial={isCommercial}
              forRemoval={isRemovingPeriod}
              onPeriodSelect={
                isRemovingPeriod ? (place) => report(removePeriod(schedule, place, isCommercial)) : addPeriod
              }
            />
          )
        }
      />
    </div>
  );
}
