import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { IconMinus, IconPlus } from "ov-components/Icons";
import { addColon } from "ov-components/Locales/addColon";
import { Footer as texts } from "ov-components/Locales/sections/ov_components/schedules/Footer";
import { fullDays } from "ov-components/Locales/sections/ov_components/schedules/Schedule";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import {
  getEndWithinDay,
  getFriendlyTimestampWithMeridiem,
  type ScheduleDays,
  type SchedulePeriod,
  STYLE_HEADER_ROW_HEIGHT,
  STYLE_PERIOD_TIME_WIDTH,
  STYLE_ROW_HEIGHT,
} from "./_utils";
import { getDayText } from "./getDayText";
import { isOccupied } from "./isOccupied";
import type { PeriodPlace } from "./movePeriods";
import { Table } from "./Table";
import { TouchColumn } from "./TouchColumn";

interface EditOverlayProps {
  days: ScheduleDays;
  isCommercial: boolean;
  /** Whether the user chooses a period to remove. Otherwise the user chooses the period in which to add a new one. */
  forRemoval?: boolean;
  onPeriodSelect: (place: PeriodPlace) => void;
}

/** Covers the schedule with a button on each period that can be chosen. */
export function EditOverlay({ days, isCommercial, forRemoval = false, onPeriodSelect }: EditOverlayProps) {
  const { addPeriod, removePeriod } = useTexts(texts);
  const dayTexts = useTexts(fullDays);
  const { PRIMARY, RED } = useColors();

  const isOffered = (period: SchedulePeriod, width: string) =>
    !isCommercial || (forRemoval ? isOccupied(period) : !isOccupied(period) && width !== "0%");

  function describe({ dayIndex, periodIndex }: PeriodPlace) {
    const { name, periods } = days[dayIndex];
    const [start, end] = [periods[periodIndex].time, getEndWithinDay(periods, periodIndex)].map(
      getFriendlyTimestampWithMeridiem,
    );
    return `${addColon(forRemoval ? removePeriod : addPeriod)} ${getDayText(dayTexts, name)}, ${start} - ${end}`;
  }

  return (
    <div ref={showAnyButton} data-component-name="EditOverlay" style={styles.overlay}>
      <Table days={days} rowHeight={STYLE_ROW_HEIGHT}>
        {(width, dayIndex, periodIndex) => {
          const place = { dayIndex, periodIndex };
          return (
            <div
              key={periodIndex}
              style={{
                ...styles.strip,
                width,
                justifyContent: isCommercial && !forRemoval ? "center" : "flex-start",
              }}
            >
              {isOffered(days[dayIndex].periods[periodIndex], width) && (
                <NoStyleButton
                  aria-label={describe(place)}
                  style={{ ...styles.button, ...(forRemoval && styles.besideName) }}
                  onTap={() => onPeriodSelect(place)}
                >
                  <TouchColumn margin={11}>
                    <Button
                      theme={["floating", "round"]}
                      style={{ backgroundColor: forRemoval ? RED : PRIMARY }}
                    >
                      {forRemoval ? <IconMinus style={styles.icon} /> : <IconPlus style={styles.icon} />}
                    </Button>
                  </TouchColumn>
                </NoStyleButton>
              )}
            </div>
          );
        }}
      </Table>
    </div>
  );
}

/** Scrolls to a button if none is visible, which may happen on a phone. */
function showAnyButton(overlay: HTMLElement | null) {
  const observer = new IntersectionObserver((buttons) => {
    observer.disconnect();
    if (buttons.some(({ isIntersecting }) => isIntersecting)) return;
    buttons[0].target.scrollIntoView({ block: "nearest", inline: "center", behavior: "smooth" });
  });
  for (const button of overlay?.querySelectorAll("button") ?? []) observer.observe(button);
  return () => observer.disconnect();
}

const styles = prefixStyles({
  overlay: {
    position: "absolute",
    top: 0,
    left: 0,
    width: "100%",
    height: "100%",
    paddingTop: STYLE_HEADER_ROW_HEIGHT,
    boxSizing: "border-box",
    backgroundColor: "rgba(255, 255, 255, 0.75)",
    isolation: "isolate",
  },
  strip: { display: "flex", flex: "0 0 auto", minWidth: 0 },
  button: {
    position: "relative",
    flex: "0 0 auto",
    height: "100%",
    borderRadius: 11,
    fontSize: 11,
    lineHeight: 0,
    cursor: "pointer",
  },
  // Places the button between the period's start time and its name, or over the start time if the period is too
  // short.
  besideName: { marginLeft: `max(0px, min(${STYLE_PERIOD_TIME_WIDTH}px, 100% - 104px))` },
  icon: { fontSize: "0.6em" },
});
