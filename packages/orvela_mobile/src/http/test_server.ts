import { createServer } from "node:http";
import type { AddressInfo } from "node:net";

interface Answer {
  status?: number;
  /** Anything but text is sent as JSON. */
  body: unknown;
}

/** A server for tests. It answers by "METHOD /path", in turn where there are several, and keeps what it heard. */
export async function startTestServer(answers: Record<string, Answer | Answer[]>) {
  const requests: { call: string; body: string }[] = [];
  const server = createServer(async (request, response) => {
    const chunks = await request.toArray();
    const call = `${request.method} ${request.url}`;
    requests.push({ call, body: Buffer.concat(chunks).toString() });
    const listed = answers[call];
    const answer = Array.isArray(listed) ? (listed.length > 1 ? listed.shift() : listed[0]) : listed;
    const { status = 200, body } = answer ?? { status: 404, body: {} };
    response.writeHead(status).end(typeof body === "string" ? body : JSON.stringify(body));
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
