import { sleep } from "ov-components/utils/sleep";

/** What fetches the code of pages in the built app. In development the browser does. */
interface ScriptLoader {
  instantiate(url: string, ...details: unknown[]): PromiseLike<unknown>;
}

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 8000;

/**
 * Asks for a script until it comes. The loader would remember a failure for the whole run, so a short loss of the
 * line would cost every page that needs the script.
 */
export function retryScripts() {
  const { System } = globalThis as { System?: ScriptLoader };
  if (!System) return;
  const loader: ScriptLoader = System.constructor.prototype;
  const { instantiate } = loader;
  loader.instantiate = async function (...request) {
    for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
      try {
        return await instantiate.apply(this, request);
      } catch {
        await sleep(pause);
      }
    }
  };
}
