/** A stand-in for the platform's service, for development and tests: real HTTP and WebSocket, its own state. */
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { WebSocketServer } from "ws";
import { type Account, largeBuilding, startingAccount } from "./account";
import { Api } from "./api";
import { Raw } from "./background_work";
import { type Misbehaviour, Misbehaviours } from "./misbehaviour";
import { Refusal, sendJson } from "./router";

export interface ReceivedRequest {
  method: string;
  path: string;
  headers: Record<string, string | undefined>;
  // biome-ignore lint/suspicious/noExplicitAny: a body is whatever the app sent
  body: any;
  at: number;
}

export interface LocalServer {
  address: string;
  account: Account;
  api: Api;
  /** Every request so far, pings left out; tests may empty it. */
  requests: ReceivedRequest[];
  /** Makes requests that fit go wrong; returns how to end it. */
  misbehave(request: string | RegExp, misbehaviour: Misbehaviour, times?: number): () => void;
  behave(): void;
  addLargeBuilding(deviceCount: number): number;
  /** Tells every connected phone that a device has changed. */
  push(deviceId: number): void;
  pushText(text: string): void;
  streamCount(): number;
  dropStreams(): void;
  close(): Promise<void>;
}

export async function startLocalServer({ port = 0 } = {}): Promise<LocalServer> {
  const account = startingAccount();
  const misbehaviours = new Misbehaviours();
  const requests: ReceivedRequest[] = [];
  let address = "";
  const api = new Api(account, () => address);

  const server = createServer(async (request, response) => {
    allowAnyPage(request, response);
    if (request.method === "OPTIONS") return void response.writeHead(204).end();
    const { pathname: path, searchParams: query } = new URL(request.url ?? "/", address);
    const method = request.method ?? "GET";
    const headers = request.headers as Record<string, string | undefined>;
    const body = await readBody(request);
    if (path !== "/rack_pinger") requests.push({ method, path, headers, body, at: Date.now() });
    if (await misbehaviours.meet(method, path, response)) return;
    try {
      const result = api.answer({ method, path, query, headers, body });
      sendJson(response, 200, result instanceof Raw ? result.body : { success: true, error: null, result });
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(error);
      const status = error instanceof Refusal ? error.status : 500;
      const { message, errors } = error as Refusal;
      sendJson(response, status, { success: false, error: { message, errors } });
    }
  });

  const streams = new WebSocketServer({ server, path: "/mobile/stream" });
  const pushText = (text: string) => {
    for (const stream of streams.clients) stream.send(text);
  };

  await new Promise<void>((ready, fail) => {
    server.once("error", fail).listen(port, "127.0.0.1", ready);
  });
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  return {
    address,
    account,
    api,
    requests,
    misbehave: (request, misbehaviour, times) => misbehaviours.add(request, misbehaviour, times),
    behave: () => misbehaviours.clear(),
    addLargeBuilding(deviceCount) {
      const id = account.buildings.length + 1;
      account.buildings.push(largeBuilding(id, deviceCount));
      return id;
    },
    push(deviceId) {
      const serializable = api.records.device(api.findDevice(deviceId));
      pushText(JSON.stringify({ event_type: "update", serializable }));
    },
    pushText,
    streamCount: () => streams.clients.size,
    dropStreams() {
      for (const stream of streams.clients) stream.terminate();
    },
    close: () =>
      new Promise((done) => {
        for (const stream of streams.clients) stream.terminate();
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}

/** Phones load the page from `file:`, whose origin is "null"; custom headers are asked for beforehand. */
function allowAnyPage(request: IncomingMessage, response: ServerResponse): void {
  response.setHeader("access-control-allow-origin", request.headers.origin ?? "*");
  response.setHeader(
    "access-control-allow-headers",
    "Accept, Content-Type, X-AppVersion, X-MobileId, X-ApiKey",
  );
  response.setHeader("access-control-allow-methods", "GET, HEAD, POST, PUT, DELETE");
  response.setHeader("access-control-max-age", "600");
}

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const text = Buffer.concat(chunks).toString();
  if (!text) return {};
  if (request.headers["content-type"]?.includes("form-urlencoded")) {
    return Object.fromEntries(new URLSearchParams(text));
  }
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
