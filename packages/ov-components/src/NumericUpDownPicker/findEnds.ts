/** Which ways a number can still go by one step. Without a limit there is no end. */
export function findEnds(value: number, step: number, min?: number, max?: number) {
  return {
    upDisabled: max !== undefined && value + step > max,
    downDisabled: min !== undefined && value - step < min,
  };
}
