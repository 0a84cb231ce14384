/** Commands for a Zephlin device. The phone sends them as text directly to the device's own access point. */
import { uniqBy } from "es-toolkit";
import type { ChosenNetwork, WifiNetwork } from "orvela_mobile/flux_like/store/initial_state";
import { PlatformInterface } from "orvela_mobile/platform";
import { inTime } from "ov-components/utils/inTime";

const ADDRESS = "http://10.10.10.1:80/command";
const PIN_FILE = "orvela.pin";
const WRITES_DATA = 4;

/**
 * Whether this app can set up a Zephlin device. Only the native apps for Android and iOS can reach its access point.
 */
export const isZephlinConfigurationPossible = () => PlatformInterface.canUseNativeHTTP();

export const testCanTalkToDevice = () => doCommand("get wl s");

/** Returns the Wi-Fi networks in the range of the device, without duplicates. */
export async function getVisibleWifiNetworks(): Promise<WifiNetwork[]> {
  const table = await doCommand("wlan_scan -v");
  // Skips the first two lines, which contain the count and the column names, and the empty line at the end.
  const networks = table.split(/\r?\n/).slice(2, -1).map(parseNetwork);
  return uniqBy(networks, ({ ssid }) => ssid);
}

/** Stores on the device the PIN with which it will identify itself to the service. */
export async function setConnectionPinForOrvela(pin: string): Promise<void> {
  const file = await doCommand(`file_create -o ${PIN_FILE} ${pin.length}`);
  await doCommand(`stream_write ${file.trim()} ${pin.length}`, WRITES_DATA, btoa(pin));
}

/**
 * Sends the device the name and password of the user's Wi-Fi network. If this fails, callers must not report the
 * error, since it may contain the password.
 */
export async function disableAdHocAndConnectToOrvelaUsingSSIDAndPassword({
  ssid,
  password = "",
}: ChosenNetwork): Promise<void> {
  if (!ssid) throw new Error("You must provide an SSID for the thermostat to connect to");
  for (const command of [`set wl s ${ssid}`, `set wl p ${password}`, "save", "reboot"])
    await doCommand(command);
}

async function doCommand(command: string, flags = 0, data?: string): Promise<string> {
  const { code, body } = await inTime(
    PlatformInterface.nativeHTTPRequest({
      method: "POST",
      url: ADDRESS,
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify({ flags, command, data }),
    }),
  );
  if (code >= 400) throw new Error(`Zephlin HTTP error: ${code}`);
  const reply: { code: number; response: string } = JSON.parse(body);
  if (reply.code !== 0) throw new Error(reply.response);
  return reply.response;
}

/**
 * Parses the description of a Wi-Fi network, such as "# 0 6 -45 AA:BB:CC:DD:EE:FF 54 WPA2-AES AP 9 My  Place". The
 * number before the name is the length of the name.
 */
function parseNetwork(line: string): WifiNetwork {
  const [, id, , , , , security, , length, ...words] = line.split(/\s+/);
  return { id, ssid: takeName(line, length) ?? words.join(" "), secure: /WEP|WPA/.test(security) };
}

/**
 * Reads the network's name from the end of a line by its length in bytes, since names may contain several spaces in a
 * row.
 */
function takeName(line: string, length: string): string | undefined {
  const bytes = new TextEncoder().encode(line);
  const start = bytes.length - Number(length);
  const before = new TextDecoder().decode(bytes.slice(0, start));
  return before.trimEnd().endsWith(length) ? new TextDecoder().decode(bytes.slice(start)) : undefined;
}
