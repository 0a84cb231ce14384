import { createServer, type IncomingHttpHeaders } from "node:http";
import type { AddressInfo } from "node:net";

interface Answer {
  status?: number;
  /** The body of the reply. A string is sent unchanged, anything else as JSON. */
  body: unknown;
  redirectTo?: string;
  /** If set, the server never finishes its reply: it sends nothing at all, or stops before the end of the body. */
  hangs?: "at once" | "within the body";
}

/**
 * Starts a small HTTP server for tests, which records its requests. `answers` are keyed by "METHOD /path". If a key
 * has several answers, each request gets the next one.
 */
export async function startTestServer(answers: Record<string, Answer | Answer[]>) {
  const requests: { call: string; body: string; headers: IncomingHttpHeaders }[] = [];
  const server = createServer(async (request, response) => {
    const chunks = await request.toArray();
    const call = `${request.method} ${request.url}`;
    requests.push({ call, body: Buffer.concat(chunks).toString(), headers: request.headers });
    const listed = answers[call];
    const answer = Array.isArray(listed) ? (listed.length > 1 ? listed.shift() : listed[0]) : listed;
    const { status = 200, body, redirectTo, hangs } = answer ?? { status: 404, body: {} };
    const text = typeof body === "string" ? body : JSON.stringify(body);
    if (redirectTo) response.setHeader("location", redirectTo);
    if (hangs === "within the body") response.writeHead(status).write(text.slice(0, -1));
    else if (!hangs) response.writeHead(status).end(text);
  });
  await new Promise<void>((resolve) => {
    server.listen(0, "127.0.0.1", resolve);
  });
  const { port } = server.address() as AddressInfo;
  return {
    url: `http://127.0.0.1:${port}`,
    requests,
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}
