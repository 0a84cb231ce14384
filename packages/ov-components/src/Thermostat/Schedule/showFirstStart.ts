import { MINUTES_PER_DAY, type ScheduleDays } from "./_utils";

/**
 * Scrolls to the earliest start time of the week. Otherwise a phone might show only the time before the first period,
 * which looks empty.
 */
export function showFirstStart(scrollable: HTMLElement, days: ScheduleDays, isCommercial: boolean) {
  const { scrollWidth, clientWidth } = scrollable;
  const starts = days.flatMap(({ periods }) => periods[isCommercial ? 1 : 0]?.time ?? []);
  const [earliest = 0] = starts.sort((left, right) => left - right);
  const firstStart = (earliest / MINUTES_PER_DAY) * scrollWidth;
  // Leaves some space before the first start. Doesn't scroll if the first start is visible anyway.
  scrollable.scrollLeft = firstStart < clientWidth * 0.75 ? 0 : firstStart - clientWidth / 4;
}
