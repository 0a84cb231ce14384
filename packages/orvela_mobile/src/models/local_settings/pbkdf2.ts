/** The first 64 primes, from which SHA-256 derives its constants. */
const PRIMES = Array.from({ length: 312 }, (_, number) => number).filter(isPrime);
const ROUND_CONSTANTS = Int32Array.from(PRIMES, (prime) => fraction(Math.cbrt(prime)));
const INITIAL_STATE = Int32Array.from(PRIMES.slice(0, 8), (prime) => fraction(Math.sqrt(prime)));
const schedule = new Int32Array(64);

/**
 * Derives a key of 8 words with PBKDF2 and HMAC-SHA-256. The password has at most 64 ASCII characters, the salt at
 * most 12 words. `crypto.subtle` can't be used, since it is asynchronous and missing in pages that are loaded from a
 * phone's files.
 */
export function pbkdf2(password: string, salt: ArrayLike<number>, iterations: number): Int32Array {
  const key = new Int32Array(16);
  for (let at = 0; at < password.length; at++) {
    key[at >> 2] |= password.charCodeAt(at) << (24 - 8 * (at & 3));
  }
  const inner = compress(
    INITIAL_STATE,
    key.map((word) => word ^ 0x36363636),
  );
  const outer = compress(
    INITIAL_STATE,
    key.map((word) => word ^ 0x5c5c5c5c),
  );
  const sign = (message: ArrayLike<number>) =>
    compress(outer, lastBlock(compress(inner, lastBlock(message))));

  let round = sign([...Array.from(salt), 1]);
  const derived = round.slice();
  for (let count = 1; count < iterations; count++) {
    round = sign(round);
    for (let at = 0; at < 8; at++) derived[at] ^= round[at];
  }
  return derived;
}

/** Creates the final block of a message, padded as SHA-256 requires. The message's first block was the key. */
function lastBlock(message: ArrayLike<number>): Int32Array {
  const block = new Int32Array(16);
  block.set(message);
  block[message.length] = 0x80000000;
  block[15] = 512 + 32 * message.length;
  return block;
}

/** The compression function of SHA-256: returns the state after a block of 16 words. */
function compress(state: Int32Array, block: Int32Array): Int32Array {
  schedule.set(block);
  for (let at = 16; at < 64; at++) {
    const early = schedule[at - 15];
    const late = schedule[at - 2];
    schedule[at] =
      schedule[at - 16] +
      (rotate(early, 7) ^ rotate(early, 18) ^ (early >>> 3)) +
      schedule[at - 7] +
      (rotate(late, 17) ^ rotate(late, 19) ^ (late >>> 10));
  }
  let [a, b, c, d, e, f, g, h] = state;
  for (let at = 0; at < 64; at++) {
    const choice = (e & f) ^ (~e & g);
    const majority = (a & b) ^ (a & c) ^ (b & c);
    const first =
      (h + (rotate(e, 6) ^ rotate(e, 11) ^ rotate(e, 25)) + choice + ROUND_CONSTANTS[at] + schedule[at]) | 0;
    const second = ((rotate(a, 2) ^ rotate(a, 13) ^ rotate(a, 22)) + majority) | 0;
    h = g;
    g = f;
    f = e;
    e = (d + first) | 0;
    d = c;
    c = b;
    b = a;
    a = (first + second) | 0;
  }
  const next = Int32Array.of(a, b, c, d, e, f, g, h);
  for (let at = 0; at < 8; at++) next[at] += state[at];
  return next;
}

function rotate(word: number, by: number): number {
  return (word >>> by) | (word << (32 - by));
}

/** Returns the first 32 bits of a number's fractional part, from which SHA-256 derives its constants. */
function fraction(value: number): number {
  return ((value % 1) * 2 ** 32) | 0;
}

function isPrime(number: number): boolean {
  for (let divisor = 2; divisor * divisor <= number; divisor++) if (number % divisor === 0) return false;
  return number > 1;
}
