/** Runs the server with real HTTP and WebSocket, for development and for tests of the built app. */
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { text } from "node:stream/consumers";
import { WebSocketServer } from "ws";
import { JSON_TYPE } from "./reply";
import { Service } from "./service";

export interface LocalServer extends Service {
  close(): Promise<void>;
}

export async function startLocalServer({ port = 0 } = {}): Promise<LocalServer> {
  const server = createServer(async (request, response) => {
    allowAnyPage(request, response);
    if (request.method === "OPTIONS") return void response.writeHead(204).end();
    const outcome = await service.receive({
      method: request.method ?? "GET",
      url: request.url ?? "/",
      headers: request.headers as Record<string, string | undefined>,
      text: await text(request),
    });
    if (outcome === "drop") breakOff(response);
    else if (outcome !== "never") {
      const { status, type, body } = outcome;
      // Prevents the browser from caching pictures and videos. For other requests the app does this itself.
      if (type !== JSON_TYPE) response.setHeader("cache-control", "no-store");
      response.writeHead(status, { "content-type": type }).end(body);
    }
  });
  await new Promise<void>((ready, fail) => {
    server.once("error", fail).listen(port, "127.0.0.1", ready);
  });
  const service = new Service(`http://127.0.0.1:${(server.address() as AddressInfo).port}`);

  new WebSocketServer({ server, path: "/mobile/stream" }).on("connection", (stream) => {
    service.streams.add(stream);
    stream.on("close", () => service.streams.delete(stream));
  });

  return Object.assign(service, {
    close: () =>
      new Promise<void>((done) => {
        service.dropStreams();
        server.close(() => done());
        server.closeAllConnections();
      }),
  });
}

/**
 * Breaks the connection in the middle of the reply. If the connection broke before the reply, browsers would
 * automatically repeat the request.
 */
function breakOff(response: ServerResponse): void {
  response.writeHead(200, { "content-length": 2 }).write("{", () => response.destroy());
}

/** Sets the CORS headers. Phones load the app from `file:`, whose origin is "null". */
function allowAnyPage(request: IncomingMessage, response: ServerResponse): void {
  response.setHeader("access-control-allow-origin", request.headers.origin ?? "*");
  response.setHeader(
    "access-control-allow-headers",
    "Accept, Content-Type, X-AppVersion, X-MobileId, X-ApiKey",
  );
  response.setHeader("access-control-allow-methods", "GET, HEAD, POST, PUT, DELETE");
  response.setHeader("access-control-max-age", "600");
}
