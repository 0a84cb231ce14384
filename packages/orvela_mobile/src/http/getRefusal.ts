/** Why the server refuses, in its own words for the user. */
export function getRefusal(reply: unknown): string | undefined {
  const message = (reply as { error?: { message?: unknown } } | null | undefined)?.error?.message;
  return typeof message === "string" && message !== "" ? message : undefined;
}
