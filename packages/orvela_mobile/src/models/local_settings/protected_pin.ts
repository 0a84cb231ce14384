/** The stored form of a PIN: its length, a random salt and a slow one-way hash, never its digits. */
import { pbkdf2 } from "./pbkdf2";

const MARK = "pbkdf2-sha256";
const ITERATIONS = 20_000;

export function protectPin(pin: string): string {
  const salt = crypto.getRandomValues(new Uint32Array(4));
  return [MARK, pin.length, ITERATIONS, toHex(salt), toHex(pbkdf2(pin, salt, ITERATIONS))].join(":");
}

export function isProtected(stored: string): boolean {
  return stored.startsWith(`${MARK}:`);
}

export function protectedPinLength(stored: string): number {
  return Number(stored.split(":")[1]);
}

export function matchesProtectedPin(stored: string, typed: string): boolean {
  const [, length, iterations, salt, hash] = stored.split(":");
  return typed.length === Number(length) && toHex(pbkdf2(typed, fromHex(salt), Number(iterations))) === hash;
}

function toHex(words: ArrayLike<number>): string {
  return Array.from(words, (word) => (word >>> 0).toString(16).padStart(8, "0")).join("");
}

function fromHex(text: string): number[] {
  return (text.match(/.{8}/g) ?? []).map((word) => Number.parseInt(word, 16));
}
