/** Routes of the service: a method, a path with `:names`, and what answers. */
import type { ServerResponse } from "node:http";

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
}

export type Handler = (call: Call) => unknown;

interface Route {
  method: string;
  pattern: RegExp;
  names: string[];
  handler: Handler;
}

/** An answer that isn't a success: its status and what it tells the user. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly errors?: { attribute?: string; message: string }[],
  ) {
    super(message);
  }
}

export class Router {
  private readonly routes: Route[] = [];

  on(methods: string, path: string, handler: Handler): void {
    const names: string[] = [];
    const source = path.replace(/:(\w+)/g, (_, name) => {
      names.push(name);
      return "([^/]+)";
    });
    for (const method of methods.split(" ")) {
      this.routes.push({ method, pattern: new RegExp(`^${source}$`), names, handler });
    }
  }

  /** The handler's result; a call that no route takes is refused with 404. */
  answer(call: Omit<Call, "params">): unknown {
    for (const { method, pattern, names, handler } of this.routes) {
      const match = method === call.method && pattern.exec(call.path);
      if (!match) continue;
      const params = Object.fromEntries(names.map((name, i) => [name, decodeURIComponent(match[i + 1])]));
      return handler({ ...call, params });
    }
    throw new Refusal(404, `Nothing answers ${call.method} ${call.path}`);
  }
}

export function sendJson(response: ServerResponse, status: number, body: unknown): void {
  response.writeHead(status, { "content-type": "application/json; charset=utf-8" }).end(JSON.stringify(body));
}
