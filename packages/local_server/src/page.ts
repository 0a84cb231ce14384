/** Runs the server inside the browser page of a test, and answers this page's requests without a network. */
import { Service } from "./service";

/** Replaces `fetch` and `WebSocket` for requests to the server's address. `close` restores the originals. */
export function serveInPage(): Service & { close(): void } {
  const service = new Service("http://service.test");
  const { fetch, WebSocket } = globalThis;
  const isOwn = (url: unknown) => String(url).replace(/^ws/, "http").startsWith(`${service.address}/`);

  globalThis.fetch = (url, init = {}) => (isOwn(url) ? answer(service, String(url), init) : fetch(url, init));
  globalThis.WebSocket = new Proxy(WebSocket, {
    construct: (_, [url, protocols]) => (isOwn(url) ? openStream(service) : new WebSocket(url, protocols)),
  });

  return Object.assign(service, {
    close: () => Object.assign(globalThis, { fetch, WebSocket }),
  });
}

async function answer(service: Service, url: string, init: RequestInit): Promise<Response> {
  const { method = "GET", headers, body, signal } = init;
  const receiving = service.receive({
    method,
    url,
    headers: Object.fromEntries(new Headers(headers)),
    text: String(body ?? ""),
  });
  const aborted = new Promise<never>((_, reject) => {
    signal?.addEventListener("abort", () => reject(signal.reason));
  });
  const outcome = await Promise.race([receiving, aborted]);
  if (outcome === "never") return aborted;
  if (outcome === "drop") throw new TypeError("Failed to fetch");
  return new Response(outcome.body, { status: outcome.status, headers: { "content-type": outcome.type } });
}

/** Creates a minimal substitute for `WebSocket`, through which the app receives the server's event stream. */
function openStream({ streams }: Service) {
  const socket = Object.assign(new EventTarget() as EventTarget & Record<`on${string}`, unknown>, { close });
  const raise = (event: Event) => {
    const listener = socket[`on${event.type}`];
    if (typeof listener === "function") listener(event);
    socket.dispatchEvent(event);
  };
  const source = {
    send: (data: string) => raise(new MessageEvent("message", { data })),
    terminate: close,
  };
  function close() {
    if (streams.delete(source)) queueMicrotask(() => raise(new CloseEvent("close")));
  }
  queueMicrotask(() => {
    streams.add(source);
    raise(new Event("open"));
  });
  return socket;
}
