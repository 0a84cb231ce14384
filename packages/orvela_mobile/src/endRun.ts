/** What runs for the signed-in user and must not outlive the log-out: requests, pollers, retries, refreshes. */
const running = new Set<() => void>();

/** `stop` is called at log-out, unless the function that this returns was called before. */
export function stopAtEndOfRun(stop: () => void): () => void {
  const entry = () => stop();
  running.add(entry);
  return () => running.delete(entry);
}

/** Stops everything at once. The next user's work may start right after. */
export function endRun(): void {
  const stops = [...running];
  running.clear();
  for (const stop of stops) stop();
}
