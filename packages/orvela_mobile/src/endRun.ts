/** Functions that stop the work of the signed-in user at a log-out: requests, polling, retries and refreshes. */
const running = new Set<() => void>();
let runCount = 0;

/** Calls `stop` at the next log-out. Returns a function that removes `stop` again. */
export function stopAtEndOfRun(stop: () => void): () => void {
  const entry = () => stop();
  running.add(entry);
  return () => running.delete(entry);
}

/**
 * Returns a function that tells whether the user has logged out since this call. Call the returned function after
 * each `await`.
 */
export function watchForEndOfRun(): () => boolean {
  const ownRun = runCount;
  return () => runCount !== ownRun;
}

/** Stops all work of the current user. The next user's work may start right afterwards. */
export function endRun(): void {
  runCount += 1;
  const stops = [...running];
  running.clear();
  for (const stop of stops) stop();
}
