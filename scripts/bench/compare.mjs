const FEWEST_ROUNDS = 9;
/** Of the median: two runs then agree within 3 %. A busy machine runs out of patience before. */
const UNCERTAINTY = 0.02;
/** In ms. */
const PATIENCE = 45_000;

/**
 * How many times as much one thing takes as another. Each round measures the two right after each other, as
 * `{ figure: [one, other] }`: what else the machine does slows down both, and the median leaves out what met only one.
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
  // The true median lies between these two in 19 of 20 cases.
  const reach = 0.98 * Math.sqrt(ratios.length);
  const low = ratios[Math.max(Math.floor(ratios.length / 2 - reach), 0)];
  const high = ratios[Math.min(Math.ceil(ratios.length / 2 + reach), ratios.length) - 1];
  const uncertainty = (high - low) / 2 / value;
  const [one, other] = [0, 1].map((side) => median(pairs.map((pair) => pair[side])).toFixed(1));
  const remark = `± ${(100 * uncertainty).toFixed(1)} %: ${one} ms against ${other}, ${pairs.length} times`;
  return { value, uncertainty, remark };
}

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
