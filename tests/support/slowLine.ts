import { type AddressInfo, connect, createServer, type Socket } from "node:net";
import type { LocalServer } from "local_server/server";

const DELAY = 150;

/**
 * Delays all data between the app and the server. Returns a function that ends the delay for pages that are opened
 * later.
 */
export async function moveBehindSlowLine(server: LocalServer): Promise<() => void> {
  const { address } = server;
  const { hostname, port } = new URL(address);
  const line = createServer((page) => {
    const service = connect(Number(port), hostname);
    passOn(page, service);
    passOn(service, page);
  });
  await new Promise<void>((ready) => line.listen(0, "127.0.0.1", ready));
  Object.assign(server, { address: `http://127.0.0.1:${(line.address() as AddressInfo).port}` });
  return () => {
    Object.assign(server, { address });
    line.close();
  };
}

function passOn(from: Socket, to: Socket) {
  from.on("data", (words) => setTimeout(() => to.write(words), DELAY));
  from.on("close", () => setTimeout(() => to.destroy(), DELAY));
  from.on("error", () => {});
}
