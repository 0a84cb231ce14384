import { ThermostatSchedule } from "ov-components/Thermostat/Schedule";
import { ThermostatScheduleControlFooter } from "ov-components/Thermostat/Schedule/ThermostatScheduleControlFooter";
import { useRef, useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Weekly schedule";

const shop = [
  { name: "Unoccupied", time: 0 },
  { name: "Occupied", time: 450 },
  { name: "Unoccupied", time: 990 },
];
const home = [
  { name: "Wake", time: 390, value: { heat: 70, cool: 76 } },
  { name: "Sleep", time: 1320, value: { heat: 62, cool: 78 } },
];
const makeWeek = (periods: typeof shop) =>
  ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"].map((name) => ({ name, periods }));

export function Samples() {
  return (
    <SampleRow>
      <Sample name="Commercial" wide>
        <ScheduleSample periods={shop} isCommercial />
      </Sample>
      <Sample name="Residential" wide>
        <ScheduleSample periods={home} isCommercial={false} />
      </Sample>
    </SampleRow>
  );
}

function ScheduleSample({ periods, isCommercial }: { periods: typeof shop; isCommercial: boolean }) {
  const [weeks, setWeeks] = useState([makeWeek(periods)]);
  const [mode, setMode] = useState<"add" | "remove">();
  const scrollableRef = useRef<HTMLElement>(null);
  return (
    <>
      <ThermostatSchedule
        schedule={weeks[0]}
        isCommercial={isCommercial}
        isAddingPeriod={mode === "add"}
        isRemovingPeriod={mode === "remove"}
        scrollableRef={scrollableRef}
        onChangeSchedule={(week) => setWeeks([week as ReturnType<typeof makeWeek>, ...weeks])}
        onError={() => {}}
      />
      <ThermostatScheduleControlFooter
        canAddRemovePeriods
        isChoosingPeriod={mode !== undefined}
        undoDisabled={weeks.length === 1}
        onAddPeriod={() => setMode("add")}
        onRemovePeriod={() => setMode("remove")}
        onDone={() => setMode(undefined)}
        onUndo={() => setWeeks(weeks.slice(1))}
        onCancel={() => {}}
        onApply={() => {}}
      />
    </>
  );
}
