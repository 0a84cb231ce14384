import { pbkdf2Sync } from "node:crypto";
import { expect, test } from "vitest";
import { pbkdf2 } from "./pbkdf2";

test.each([
  ["1234", [1, 2, 3, 4], 1],
  ["0000000000", [0xdeadbeef, 0, 0xffffffff, 0x80000000], 1000],
  ["x".repeat(64), [], 3],
])("derives the standard key for %s", (password, salt, iterations) => {
  const saltBytes = Buffer.alloc(4 * salt.length);
  salt.forEach((word, at) => {
    saltBytes.writeUInt32BE(word, 4 * at);
  });

  const derived = Buffer.alloc(32);
  pbkdf2(password, salt, iterations).forEach((word, at) => {
    derived.writeInt32BE(word, 4 * at);
  });

  expect(derived.toString("hex")).toBe(
    pbkdf2Sync(password, saltBytes, iterations, 32, "sha256").toString("hex"),
  );
});
