import { MINUTES_PER_DAY, type ScheduleDays } from "./_utils";

/** On a phone the early morning alone fills the screen: the week would open empty. */
export function showFirstStart(scrollable: HTMLElement, days: ScheduleDays, isCommercial: boolean) {
  const { scrollWidth, clientWidth } = scrollable;
  const starts = days.flatMap(({ periods }) => periods[isCommercial ? 1 : 0]?.time ?? []);
  const [earliest = 0] = starts.sort((left, right) => left - right);
  const firstStart = (earliest / MINUTES_PER_DAY) * scrollWidth;
  // With some of the time before it, or at the start of the day if it shows there.
  scrollable.scrollLeft = firstStart < clientWidth * 0.75 ? 0 : firstStart - clientWidth / 4;
}
