/** The routes of the server: a method, a path with `:parameters`, and a handler. */
import type { Account } from "./account";
import type { BackgroundWork } from "./background_work";
import { Refusal } from "./reply";

export interface Call {
  method: string;
  path: string;
  query: URLSearchParams;
  /** The values of the parameters in the path, such as `:building`. */
  params: Record<string, string>;
  headers: Record<string, string | undefined>;
  /** The request's body as parsed JSON or form fields, or an empty object if there is none. */
  // biome-ignore lint/suspicious/noExplicitAny: the app may send any body
  body: any;
  account: Account;
  work: BackgroundWork;
  /**
   * The address of the server. Handlers can return records with mere paths, since the server completes them to URLs.
   */
  address: string;
}

export type Handler = (call: Call) => unknown;

interface Route {
  method: string;
  pattern: RegExp;
  names: string[];
  handler: Handler;
}

/** The routes of all servers in this process. Servers can share them, since each call contains the server's account. */
const routes: Route[] = [];

/** Adds a handler for a path and one or more methods, such as "GET POST /mobile/houses/:building". */
export function on(requests: string, handler: Handler): void {
  const methods = requests.split(" ");
  const path = methods.pop() ?? "";
  const names = [...path.matchAll(/:(\w+)/g)].map(([, name]) => name);
  const pattern = new RegExp(`^${path.replace(/:\w+/g, "([^/]+)")}$`);
  for (const method of methods) routes.push({ method, pattern, names, handler });
  // Sorts the routes, so that the route with the fewest parameters is used if several match a request.
  routes.sort((a, b) => a.names.length - b.names.length);
}

/** Calls the handler of the matching route and returns its result. Refuses a call without a matching route with 404. */
export function answer(call: Omit<Call, "params">): unknown {
  for (const { method, pattern, names, handler } of routes) {
    const match = method === call.method && pattern.exec(call.path);
    if (!match) continue;
    const params = Object.fromEntries(names.map((name, i) => [name, decodeURIComponent(match[i + 1])]));
    return handler({ ...call, params });
  }
  throw new Refusal(404, `Nothing answers ${call.method} ${call.path}`);
}
