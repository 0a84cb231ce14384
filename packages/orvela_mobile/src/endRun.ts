/** What runs for the signed-in user and must not outlive the log-out: requests, pollers, retries, refreshes. */
const running = new Set<() => void>();
let runCount = 0;

/** `stop` is called at log-out, unless the function that this returns was called before. */
export function stopAtEndOfRun(stop: () => void): () => void {
  const entry = () => stop();
  running.add(entry);
  return () => running.delete(entry);
}

/** Gives a question for work in many steps: whether the user has left since. */
export function watchForEndOfRun(): () => boolean {
  const ownRun = runCount;
  return () => runCount !== ownRun;
}

/** Stops everything at once. The next user's work may start right after. */
export function endRun(): void {
  runCount += 1;
  const stops = [...running];
  running.clear();
  for (const stop of stops) stop();
}
