export interface SliderRange {
  min: number;
  max: number;
  step: number;
}

/** Divisions of decimal numbers leave a residue far below this. */
const TOLERANCE = 1e-6;

export function isStepValid({ min, max, step }: SliderRange): boolean {
  const numberOfSteps = (max - min) / step;
  return Math.abs(numberOfSteps - Math.round(numberOfSteps)) < TOLERANCE;
}

/** The value of the step nearest to a place on the bar, from 0 at its left end to 1. */
export function getValueAt(ratio: number, { min, max, step }: SliderRange): number {
  const numberOfSteps = (max - min) / step;
  const value = min + Math.round(ratio * numberOfSteps) * step;
  const decimals = Math.max(countDecimals(min), countDecimals(step));
  return Math.max(min, Math.min(max, Number(value.toFixed(decimals))));
}

/** Where a value stands on the bar. One outside the range stands at the nearer end. */
export function getRatio(value: number, { min, max }: SliderRange): number {
  const ratio = Math.min(1, Math.max(0, (value - min) / (max - min)));
  return Number(ratio.toFixed(5));
}

function countDecimals(number: number) {
  return String(number).split(".")[1]?.length ?? 0;
}
