import { startLocalServer } from "local_server/server";
import { afterAll, beforeEach } from "vitest";

/** The service behind the journeys of a file. Each finds it as if nothing had happened. */
export async function useServer() {
  const server = await startLocalServer();
  beforeEach(() => server.restart());
  afterAll(() => server.close());
  return server;
}
