/** Whether the up and down buttons are disabled, because the next step would exceed `max` or fall below `min`. */
export function findEnds(value: number, step: number, min?: number, max?: number) {
  return {
    upDisabled: max !== undefined && value + step > max,
    downDisabled: min !== undefined && value - step < min,
  };
}
