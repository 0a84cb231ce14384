/** The server's error message for the user, if the reply contains one. */
export function getRefusal(reply: unknown): string | undefined {
  const message = (reply as { error?: { message?: unknown } } | null | undefined)?.error?.message;
  return typeof message === "string" && message !== "" ? message : undefined;
}
