/** Routes of the service: a method, a path with `:names`, and what answers. */
import type { Account } from "./account";
import type { BackgroundWork } from "./background_work";
import { Refusal } from "./reply";

export interface Call {
  method: string;
  path: string;
  query: URLSearchParams;
  /** What stood in the place of each `:name` of the route's path. */
  params: Record<string, string>;
  headers: Record<string, string | undefined>;
  /** The parsed JSON or form fields; an empty record without a body. */
  // biome-ignore lint/suspicious/noExplicitAny: a body is whatever the app sent
  body: any;
  account: Account;
  work: BackgroundWork;
  /** Where the service is reached. Records only need paths. */
  address: string;
}

export type Handler = (call: Call) => unknown;

interface Route {
  method: string;
  pattern: RegExp;
  names: string[];
  handler: Handler;
}

/** The same for all servers: what differs is the account that a call brings. */
const routes: Route[] = [];

/** Answers requests such as "GET /mobile/phones" or "GET POST /mobile/houses/:building". */
export function on(requests: string, handler: Handler): void {
  const methods = requests.split(" ");
  const path = methods.pop() ?? "";
  const names = [...path.matchAll(/:(\w+)/g)].map(([, name]) => name);
  const pattern = new RegExp(`^${path.replace(/:\w+/g, "([^/]+)")}$`);
  for (const method of methods) routes.push({ method, pattern, names, handler });
  // Where several fit, the one that names more of the path answers.
  routes.sort((a, b) => a.names.length - b.names.length);
}

/** The handler's result; a call that no route takes is refused with 404. */
export function answer(call: Omit<Call, "params">): unknown {
  for (const { method, pattern, names, handler } of routes) {
    const match = method === call.method && pattern.exec(call.path);
    if (!match) continue;
    const params = Object.fromEntries(names.map((name, i) => [name, decodeURIComponent(match[i + 1])]));
    return handler({ ...call, params });
  }
  throw new Refusal(404, `Nothing answers ${call.method} ${call.path}`);
}
