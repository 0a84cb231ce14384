/** Simulates the native host of an iPhone, which the app calls over HTTP. It stores its values outside the browser. */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { text } from "node:stream/consumers";
import { onTestFinished } from "vitest";

interface IPhoneOptions {
  stored: Record<string, string>;
  /** Called before each command of the app. It can delay the command, or make it fail by throwing. */
  consider?: (command: string) => void | Promise<void>;
}

/** Starts the simulated native host of an iPhone. Pass the returned `asHost` to `openApp`. */
export async function startIPhone({ stored, consider }: IPhoneOptions) {
  const commands: Record<string, (body: { key: string; value: string }) => unknown> = {
    getAllStoredValues: () => stored,
    setStoredValue: ({ key, value }) => void Object.assign(stored, { [key]: value }),
    clearStoredValue: ({ key }) => delete stored[key],
    clearStoredValues: () => {
      for (const key of Object.keys(stored)) delete stored[key];
    },
  };
  const host = createServer(async (request, response) => {
    response.setHeader("Access-Control-Allow-Origin", "*").setHeader("Access-Control-Allow-Headers", "*");
    if (request.method === "OPTIONS") return void response.end();
    const command = request.url?.split("/").at(-1) ?? "";
    try {
      const body = await text(request);
      await consider?.(command);
      response.end(JSON.stringify({ data: commands[command]?.(JSON.parse(body)) ?? {} }));
    } catch (error) {
      response.end(JSON.stringify({ error: true, errorDescription: String(error) }));
    }
  });
  await new Promise<void>((ready) => host.listen(0, "127.0.0.1", ready));
  onTestFinished(() => {
    host.closeAllConnections();
    host.close();
  });
  const { port } = host.address() as AddressInfo;
  return {
    stored,
    asHost: {
      query: "?platform=ios-wkwebview",
      // Uses another port than the real host, so that two test runs can't collide.
      hostScript: `
        Object.defineProperty(navigator, "vendor", { value: "Apple Computer, Inc." });
        const send = fetch;
        window.fetch = (url, init) => send(String(url).replace(":4400/", ":${port}/"), init);
      `,
    },
  };
}
