/** Whether a sensor's value is a number. Sensors without a reading may send anything else. */
export function isReading(value: number | undefined): value is number {
  return Number.isFinite(value);
}

export function formatPercent(fraction: number): string {
  return `${Math.round(fraction * 100)}%`;
}
