const FEWEST_ROUNDS = 9;
/** A benchmark is repeated until its result is known to ± 2 %, or until `PATIENCE` is over. */
const UNCERTAINTY = 0.02;
/**
 * After this time in ms, a benchmark isn't repeated again. It runs at least `FEWEST_ROUNDS` times, even if this takes
 * longer.
 */
const PATIENCE = 75_000;

/**
 * Measures two things repeatedly and returns their usual ratio, for each figure. `measureRound` measures both right
 * after each other and returns `{ figure: [one, other] }`. If the machine is busy, both become slower and their ratio
 * stays the same.
 */
export async function compare(measureRound) {
  const rounds = [];
  const end = Date.now() + PATIENCE;
  let figures = [];
  while (rounds.length < FEWEST_ROUNDS || (Date.now() < end && figures.some(isUncertain))) {
    rounds.push(await measureRound());
    figures = Object.keys(rounds[0]).map((figure) => [
      figure,
      summarize(rounds.map((round) => round[figure])),
    ]);
  }
  return Object.fromEntries(figures);
}

// Compares with 1 if the value is smaller: a task of 0.05 times the floor's needn't be known to 0.001.
const isUncertain = ([, { value, uncertainty }]) => uncertainty > UNCERTAINTY * Math.max(value, 1);

function summarize(pairs) {
  const ratios = pairs.map(([one, other]) => one / other);
  const value = middle(ratios);
  const uncertainty = 2 * getStandardError(ratios);
  const [one, other] = [0, 1].map((side) => middle(pairs.map((pair) => pair[side])).toFixed(1));
  return {
    value,
    uncertainty,
    remark: `± ${uncertainty.toFixed(2)}: ${one} ms against ${other}, ${pairs.length} times`,
  };
}

/**
 * The mean of the middle half of the values. Like the median, it ignores rounds that were disturbed, but it differs less
 * from run to run.
 */
export function middle(values) {
  const quarter = Math.floor(values.length / 4);
  return mean(values.toSorted((a, b) => a - b).slice(quarter, values.length - quarter));
}

/** The standard error of `middle`, for which the outer quarters count as if they had the values next to them. */
function getStandardError(values) {
  const sorted = values.toSorted((a, b) => a - b);
  const quarter = Math.floor(values.length / 4);
  const [lowest, highest] = [sorted[quarter], sorted[sorted.length - 1 - quarter]];
  const clamped = sorted.map((value) => Math.min(Math.max(value, lowest), highest));
  const variance = mean(clamped.map((value) => (value - mean(clamped)) ** 2));
  return (2 * Math.sqrt(variance)) / Math.sqrt(values.length);
}

const mean = (values) => values.reduce((sum, value) => sum + value, 0) / values.length;
