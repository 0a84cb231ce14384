export interface SliderRange {
  min: number;
  max: number;
  step: number;
}

/** The accepted rounding error when checking that there is a whole number of steps between `min` and `max`. */
const TOLERANCE = 1e-6;

export function isStepValid({ min, max, step }: SliderRange): boolean {
  const numberOfSteps = (max - min) / step;
  return Math.abs(numberOfSteps - Math.round(numberOfSteps)) < TOLERANCE;
}

/** Converts a position from 0 (left) to 1 (right) to the nearest value that the slider can have. */
export function getValueAt(ratio: number, { min, max, step }: SliderRange): number {
  const numberOfSteps = (max - min) / step;
  const value = min + Math.round(ratio * numberOfSteps) * step;
  const decimals = Math.max(countDecimals(min), countDecimals(step));
  return Math.max(min, Math.min(max, Number(value.toFixed(decimals))));
}

/**
 * Converts a value to its position from 0 (left) to 1 (right). A value outside the range gets the position of the
 * nearer end.
 */
export function getRatio(value: number, { min, max }: SliderRange): number {
  const ratio = Math.min(1, Math.max(0, (value - min) / (max - min)));
  return Number(ratio.toFixed(5));
}

function countDecimals(number: number) {
  return String(number).split(".")[1]?.length ?? 0;
}
