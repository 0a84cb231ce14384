/** A random number generator that gives the same numbers for the same seed. */
export function createDice(seed: number) {
  let state = seed * 0x9e3779b9;
  /** Returns a random number from 0 to below 1. */
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const below = (count: number) => Math.floor(roll() * count);
  const pick = <T>(items: readonly T[]): T => items[below(items.length)] as T;
  return { roll, below, pick };
}
