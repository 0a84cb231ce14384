import { MINUTES_PER_DAY, type ScheduleDays } from "./_utils";

/** Scrolls to the first start time. On a phone the visible part would otherwise end before it and look empty. */
export function showFirstStart(scrollable: HTMLElement, days: ScheduleDays, isCommercial: boolean) {
  const { scrollWidth, clientWidth } = scrollable;
  const starts = days.flatMap(({ periods }) => periods[isCommercial ? 1 : 0]?.time ?? []);
  const [earliest = 0] = starts.sort((left, right) => left - right);
  const firstStart = (earliest / MINUTES_PER_DAY) * scrollWidth;
  // Leaves some space before the first start, or doesn't scroll if it is visible anyway.
  scrollable.scrollLeft = firstStart < clientWidth * 0.75 ? 0 : firstStart - clientWidth / 4;
}
