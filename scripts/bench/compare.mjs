const FEWEST_ROUNDS = 9;
/**
 * A benchmark is repeated until its median is known to ± 2 %, or until `PATIENCE` is over. Two runs then differ by at
 * most about 3 %.
 */
const UNCERTAINTY = 0.02;
/**
 * After this time in ms, a benchmark isn't repeated again. It runs at least `FEWEST_ROUNDS` times, even if this takes
 * longer.
 */
const PATIENCE = 45_000;

/**
 * Measures two things repeatedly and returns the median of their ratio, for each figure. `measureRound` measures both
 * right after each other and returns `{ figure: [one, other] }`. If the machine is busy, both become slower and their
 * ratio stays the same. The median ignores rounds in which only one of them was disturbed.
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

const isUncertain = ([, { uncertainty }]) => uncertainty > UNCERTAINTY;

function summarize(pairs) {
  const ratios = pairs.map(([one, other]) => one / other).sort((a, b) => a - b);
  const value = median(ratios);
  // How many places the ends of the median's 95 % confidence interval are away from the middle of the sorted ratios.
  const reach = 0.98 * Math.sqrt(ratios.length);
  const low = ratios[Math.max(Math.floor(ratios.length / 2 - reach), 0)];
  const high = ratios[Math.min(Math.ceil(ratios.length / 2 + reach), ratios.length) - 1];
  const uncertainty = (high - low) / 2 / value;
  const [one, other] = [0, 1].map((side) => median(pairs.map((pair) => pair[side])).toFixed(1));
  const remark = `± ${(100 * uncertainty).toFixed(1)} %: ${one} ms against ${other}, ${pairs.length} times`;
  return { value, uncertainty, remark };
}

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
