/** Sensors without a reading give no number. */
export function isReading(value: number | undefined): value is number {
  return Number.isFinite(value);
}

export function formatPercent(fraction: number): string {
  return `${Math.round(fraction * 100)}%`;
}
