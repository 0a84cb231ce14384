/** Fake devices in set-up mode, which the phone reaches through their own access points. */
import { buildSettings } from "orvela_mobile/build_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import type { NativeHTTPReply } from "orvela_mobile/platforms/types";
import { browserTimer, setImplementation } from "ov-components/utils/enqueueIn";
import { vi } from "vitest";

const unreachable = () => Promise.reject(new Error("Nobody answers"));
const reply = (body: string): Promise<NativeHTTPReply> => Promise.resolve({ code: 200, body });

/** A fake KV508 thermostat that is waiting for its Wi-Fi settings. Records each command that it could decrypt. */
export function placeThermostat({ key = "4C07A9E21F", networks = "" } = {}) {
  const { sessionKeyPad, acceptedHandshake } = buildSettings.kv508;
  const thermostat = { commands: [] as string[], isReachable: true, networks };
  let status = "";

  vi.spyOn(PlatformInterface, "canUseNativeHTTP").mockReturnValue(true);
  vi.spyOn(PlatformInterface, "canDo508OpenAuthEncryption").mockReturnValue(true);
  vi.spyOn(PlatformInterface, "encryptStringFor508OpenAuth").mockImplementation(async (sessionKey, text) =>
    encodeURIComponent(`${sessionKey} ${text}`),
  );
  vi.spyOn(PlatformInterface, "nativeHTTPRequest").mockImplementation(({ url }) => {
    const { host, pathname, searchParams } = new URL(url);
    if (!thermostat.isReachable || host !== "172.31.197.1") return unreachable();
    if (pathname === "/ssid2.txt") return reply(thermostat.networks);
    if (pathname === "/handshake_status.txt") return reply(status);
    const [sessionKey, ...words] = String(searchParams.get("text")).split(" ");
    const command = words.join(" ");
    const isOwnKey = sessionKey === key + sessionKeyPad;
    if (command === "handshake") status = isOwnKey ? `${acceptedHandshake}\n` : "";
    if (isOwnKey) thermostat.commands.push(command);
    return command === "RESTART:now" ? new Promise(() => {}) : reply("");
  });
  return thermostat;
}

/** A fake Zephlin device that is waiting for its Wi-Fi settings. Records each command with its data. */
export function placeZephlin(networks: string[] = []) {
  const zephlin = { commands: [] as string[], isReachable: true, networks };
  vi.spyOn(PlatformInterface, "canUseNativeHTTP").mockReturnValue(true);
  vi.spyOn(PlatformInterface, "nativeHTTPRequest").mockImplementation(({ url, body }) => {
    if (!zephlin.isReachable || url !== "http://10.10.10.1:80/command") return unreachable();
    const { command, data, flags } = JSON.parse(String(body));
    zephlin.commands.push(data ? `${command} ${flags} ${data}` : command);
    const table = [
      "! networks found",
      "! # Ch RSSI MAC Rate Security Mode Len SSID",
      ...zephlin.networks,
      "",
    ];
    const response = command.startsWith("wlan_scan") ? table.join("\r\n") : "3\r\n";
    return reply(JSON.stringify({ code: 0, response }));
  });
  return zephlin;
}

/**
 * Makes timers run a hundred times faster, except timers of `limit` milliseconds or more. These are timeouts, which
 * would end too early on a busy machine. Pass `Infinity` if the test waits for a timeout. Returns a function that
 * restores normal time.
 */
export function speedUpTimers(limit = 30_000): () => void {
  const shorten = (ms: number) => (ms < limit ? ms / 100 : ms);
  setImplementation({ ...browserTimer, enqueue: (func, ms) => browserTimer.enqueue(func, shorten(ms)) });
  return () => setImplementation(browserTimer);
}
