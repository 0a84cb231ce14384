/** Commands for a KV508 thermostat. The phone sends them directly to the thermostat's own access point. */
import { buildSettings } from "orvela_mobile/build_settings";
import type { ChosenNetwork, WifiNetwork } from "orvela_mobile/flux_like/store/initial_state";
import { PlatformInterface } from "orvela_mobile/platform";
import { inTime } from "ov-components/utils/inTime";
import { sleep } from "ov-components/utils/sleep";
import { parseCSV } from "./csv";

/** The name of the Wi-Fi network that the thermostat opens while it is being set up. */
export const SSID = "DKYTGF924";
const ADDRESS = "http://172.31.197.1";

/** The number of characters in the key that the thermostat shows on its screen. */
export const USER_KEY_LENGTH = 10;

/** The timeout for replies of the thermostat, in milliseconds. */
const PATIENCE = 10_000;
const HANDSHAKE_DELAY = 1000;

/** Whether this app can set up the thermostat. Only the native apps for Android and iOS can reach its access point. */
export const is508ConfigurationPossible = () =>
  PlatformInterface.canUseNativeHTTP() && PlatformInterface.canDo508OpenAuthEncryption();

/** Returns the Wi-Fi networks in the range of the thermostat. Unlike other commands, this one needs no key. */
export async function getVisibleWifiNetworks(): Promise<WifiNetwork[]> {
  return parseNetworks(await inTime(get("/ssid2.txt"), PATIENCE));
}

/**
 * Resolves with whether the thermostat accepts the key that the user has entered. Rejects if the thermostat can't be
 * reached.
 */
export async function verifyConnectionKey(userKey: string): Promise<boolean> {
  await sendEncrypted(userKey, "handshake");
  // Waits, since the thermostat checks the key only after its reply.
  await sleep(HANDSHAKE_DELAY);
  const status = await get("/handshake_status.txt");
  return Boolean(status?.startsWith(buildSettings.kv508.acceptedHandshake));
}

/** Gives the thermostat the PIN with which it will identify itself to the service. */
export async function setConnectionPinForOrvela(pin: string, userKey: string): Promise<void> {
  await inTime(sendEncrypted(userKey, `ORVELA:${pin}`), PATIENCE);
}

/**
 * Sends the thermostat the name and password of the user's Wi-Fi network. The thermostat then closes its own network
 * without a reply to the final command, so the promise resolves after a fixed time.
 */
export async function disableAdHocAndConnectToOrvelaUsingSSIDAndPassword(
  { ssid, password = "", security }: ChosenNetwork,
  userKey: string,
): Promise<void> {
  if (!ssid) throw new Error("You must provide an SSID for the thermostat to connect to");
  if (!security) throw new Error("You must provide an auth mode with which to connect to the WiFi network");
  const commands = [`SSID:${ssid}`, `PWD:${password}`, "DHCP:On", `SECURITY:${security}`, "RESTART:now"];
  const sendAll = async () => {
    for (const command of commands) await sendEncrypted(userKey, command);
  };
  // Ignores errors, since they may contain the command with the password, which must not reach the error reports.
  sendAll().catch(() => {});
  await sleep(PATIENCE);
}

async function sendEncrypted(userKey: string, command: string): Promise<void> {
  if (userKey.length !== USER_KEY_LENGTH) throw new Error(`User key must be ${USER_KEY_LENGTH} bytes`);
  const sessionKey = userKey + buildSettings.kv508.sessionKeyPad;
  const text = await PlatformInterface.encryptStringFor508OpenAuth(sessionKey, command);
  await get(`/output.cgi?text=${text}&submit=Submit`);
}

async function get(path: string): Promise<string> {
  const { body } = await inTime(PlatformInterface.nativeHTTPRequest({ method: "GET", url: ADDRESS + path }));
  return body;
}

function parseNetworks(text: string): WifiNetwork[] {
  const networks = parseCSV(text).map((record) => {
    if (record.length !== 5) throw new Error("508 provided unexpected WiFi CSV format");
    const [id, rssi, ssid, capabilities, security] = record;
    const protection = security.trim();
    const network: WifiNetwork = {
      id: [id, rssi, ssid, capabilities].join("-"),
      ssid,
      secure: protection !== "",
      security: ["WEP", "WPA"].find((name) => protection.includes(name)) ?? "OPEN",
    };
    return { rssi, network };
  });
  // Compares signal strengths as text. They consist of a minus and two digits, so the strongest comes first.
  const compare = (one: string, other: string) => Number(one > other) - Number(one < other);
  return networks.sort((a, b) => compare(a.rssi, b.rssi)).map(({ network }) => network);
}
