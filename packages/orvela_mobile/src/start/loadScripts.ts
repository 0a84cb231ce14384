/**
 * Loads the scripts of the built app. Phones load the app from a file, where browsers refuse ES modules. The build
 * therefore writes classic scripts, which call `System.register` with their dependencies and a function that defines
 * the module.
 */

type Exports = Record<string, unknown>;
type TakeExports = (exports: Exports) => void;
type Declare = (
  share: (names: string | Exports, value?: unknown) => unknown,
  context: { import(path: string): Promise<Exports>; meta: { url: string } },
) => { setters: TakeExports[]; execute(): void };

interface Script {
  exports: Exports;
  /**
   * One function for each script that imports this one. It is called with this script's exports, at first and after
   * each change.
   */
  importers: TakeExports[];
  needed: Script[];
  arrival: Promise<void>;
  execute?(): void;
}

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 8000;

const scripts = new Map<string, Script>();

const System = {
  register(paths: string[], declare: Declare) {
    const address = (document.currentScript as HTMLScriptElement).src;
    const isAskedFor = scripts.has(address);
    const script = find(address, () => Promise.resolve());
    const { exports, importers } = script;
    const findFrom = (path: string) => find(new URL(path, address).href);

    const share = (names: string | Exports, value?: unknown) => {
      if (typeof names === "string") exports[names] = value;
      else Object.assign(exports, names);
      for (const take of importers) take(exports);
      return value;
    };
    const context = { import: (path: string) => run(findFrom(path)), meta: { url: address } };
    const { setters, execute } = declare(share, context);
    script.execute = execute;
    script.needed = paths.map(findFrom);
    script.needed.forEach((needed, position) => {
      needed.importers.push(setters[position]);
      setters[position](needed.exports);
    });
    // Runs the app's first script, which the HTML page loads and no other script has requested. Uses a separate task,
    // so that a slow phone can respond between reading and running the script.
    // biome-ignore lint/style/noRestrictedGlobals: the app's own timers are only loaded with its first script
    if (!isAskedFor) setTimeout(() => run(script).catch(reportError), 0);
  },
};
Object.assign(globalThis, { System, reportError });

/**
 * Replaces the browser's function, to which React passes the errors of event handlers. If a script was loaded from a
 * file, the browser's function raises an event without the error.
 */
function reportError(error: unknown) {
  console.error(error);
  dispatchEvent(new ErrorEvent("error", { error, message: String(error) }));
}

function find(address: string, bring = fetchScript): Script {
  let script = scripts.get(address);
  if (!script) {
    script = { exports: {}, importers: [], needed: [], arrival: bring(address) };
    scripts.set(address, script);
  }
  return script;
}

/** Repeats the request until the script has loaded. Otherwise a single lost request would keep pages from opening. */
async function fetchScript(address: string) {
  for (let pause = FIRST_PAUSE; !(await appendScript(address)); pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    // biome-ignore lint/style/noRestrictedGlobals: the app's own timers are only loaded with its first script
    await new Promise((done) => setTimeout(done, pause));
  }
}

function appendScript(address: string): Promise<boolean> {
  return new Promise((tell) => {
    const tag = document.createElement("script");
    const end = (hasCome: boolean) => {
      tag.remove();
      tell(hasCome);
    };
    // Checks that the script has registered itself. WebKit also reports an incomplete script as loaded, and some
    // networks answer with their log-in page instead of the script.
    tag.onload = () => end(scripts.get(address)?.execute !== undefined);
    tag.onerror = () => end(false);
    tag.src = address;
    document.head.append(tag);
  });
}

async function run(script: Script): Promise<Exports> {
  await arriveWithNeeded(script, new Set());
  execute(script);
  return script.exports;
}

async function arriveWithNeeded(script: Script, known: Set<Script>) {
  if (known.has(script)) return;
  known.add(script);
  await script.arrival;
  await Promise.all(script.needed.map((needed) => arriveWithNeeded(needed, known)));
}

/** Runs a script once, after its dependencies. If it fails, it fails again for each script that needs it. */
function execute(script: Script) {
  const { execute: executeScript } = script;
  if (!executeScript) return;
  script.execute = undefined;
  try {
    script.needed.forEach(execute);
    executeScript();
  } catch (error) {
    script.execute = () => {
      throw error;
    };
    throw error;
  }
}

export {};
