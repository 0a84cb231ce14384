import { startLocalServer } from "local_server/server";
import { afterAll, beforeEach } from "vitest";

/** Starts the local server for the tests of a file and resets it before each test. */
export async function useServer() {
  const server = await startLocalServer();
  beforeEach(() => server.restart());
  afterAll(() => server.close());
  return server;
}
