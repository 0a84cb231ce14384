/** Builds the app into a temporary folder and serves it. */
import { execFile } from "node:child_process";
import { mkdtemp, readFile, rm } from "node:fs/promises";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { extname, join, normalize } from "node:path";
import { promisify } from "node:util";

const types: Record<string, string> = {
  ".html": "text/html",
  ".js": "text/javascript",
  ".css": "text/css",
  ".svg": "image/svg+xml",
  ".png": "image/png",
};

interface BuildOptions {
  edition?: "commercial" | "residential";
  /** Additional arguments of the command that builds the app. */
  args?: string[];
}

/**
 * Starts a build of the app and a server for it. Resolves before the build is complete: requests wait for the build,
 * and the returned `built` resolves after it.
 */
export async function serveApp({ edition = "commercial", args = [] }: BuildOptions = {}) {
  const folder = await mkdtemp(join(tmpdir(), "orvela-app-"));
  // Allows several builds at once, since each build has its own folder.
  const options = ["build", "--bypass-lock", "--outDir", folder, "--logLevel", "error", ...args];
  // Replaces the value "test" of NODE_ENV, which Vitest sets. With that value the build would contain React's
  // development version.
  const env = { ...process.env, NODE_ENV: "production", VITE_EDITION: edition };
  const built = promisify(execFile)("node_modules/.bin/vite", options, { env });
  built.catch(() => {});

  const server = createServer(async (request, response) => {
    try {
      await built;
    } catch (error) {
      response.writeHead(500).end(String(error));
      return;
    }
    const path = normalize(new URL(request.url ?? "/", "http://x").pathname);
    const file = join(folder, path === "/" ? "index.html" : path);
    try {
      const body = await readFile(file);
      const type = types[extname(file)] ?? "application/octet-stream";
      response.writeHead(200, { "content-type": type, "cache-control": "max-age=600" }).end(body);
    } catch {
      response.writeHead(404).end();
    }
  });
  await new Promise<void>((ready) => server.listen(0, "127.0.0.1", ready));

  return {
    folder,
    built,
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    async close() {
      server.close();
      await built.catch(() => {});
      await rm(folder, { recursive: true });
    },
  };
}
