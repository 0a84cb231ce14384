/** Whether the buttons for the next and the previous value are disabled because of the limits. */
export function findEnds(value: number, step: number, min?: number, max?: number) {
  return {
    upDisabled: max !== undefined && value + step > max,
    downDisabled: min !== undefined && value - step < min,
  };
}
