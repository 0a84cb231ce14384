/** Starts the server for development and says how to sign in. */
import { startLocalServer } from "./server";

export async function start(port: number) {
  const server = await startLocalServer({ port });
  server.addLargeBuilding(300);
  const { login, password, activationCode } = server.account;
  return { address: server.address, login, password, activationCode };
}
