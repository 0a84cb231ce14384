import { PlatformInterface } from "orvela_mobile/platform";
import { placeThermostat, speedUpTimers } from "orvela_mobile/testing/accessPoints";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import {
  disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
  getVisibleWifiNetworks,
  setConnectionPinForOrvela,
  verifyConnectionKey,
} from "./kv508";

const KEY = "4C07A9E21F";
let stopHurry: () => void;
beforeEach(() => {
  stopHurry = speedUpTimers(Number.POSITIVE_INFINITY);
});
afterEach(() => {
  stopHurry();
  vi.restoreAllMocks();
});

test.each([
  ["plain names", "1,-45,Orchard,x,WPA2\r\n2,-70,Guest,x, \r\n", ["Orchard WPA", "Guest open OPEN"]],
  ["the strongest first", "1,-70,Far,x,WEP\n2,-45,Near,x,WPA/WEP", ["Near WEP", "Far WEP"]],
  [
    "commas and quotes in a name",
    '\uFEFF1,-5,"a ""b"" \\", c",x,\n2,-6,\\"d\\"\\, \\e,x,',
    ['a "b" ", c open OPEN', '"d", \\e open OPEN'],
  ],
  ["unknown protection", "1,-5,Own,x,wpa", ["Own OPEN"]],
  ["no network", "", []],
  ["too few fields", "1,-5,Own,x", null],
  ["an empty line", "1,-5,Own,x,\n\n2,-5,Own,x,", null],
  ["an open quote", '1,-5,"Own,x,', null],
  ["text after a quote", '1,-5,"Own"er,x,', null],
])("the thermostat's list of networks is parsed or refused: %s", async (_, networks, expected) => {
  placeThermostat({ networks });
  const list = await getVisibleWifiNetworks().then(
    (found) => found.map(({ ssid, secure, security }) => `${ssid}${secure ? "" : " open"} ${security}`),
    () => null,
  );
  expect(list).toEqual(expected);
});

test("only the key on the thermostat's screen is accepted, and all commands are sent in order", async () => {
  const thermostat = placeThermostat({ key: KEY });
  expect(await verifyConnectionKey("0000000000")).toBe(false);
  expect(await verifyConnectionKey(KEY)).toBe(true);
  await setConnectionPinForOrvela("123456", KEY);
  await disableAdHocAndConnectToOrvelaUsingSSIDAndPassword(
    { ssid: "Own net", password: "a b:c", security: "WPA" },
    KEY,
  );
  expect(thermostat.commands).toEqual([
    "handshake",
    "ORVELA:123456",
    "SSID:Own net",
    "PWD:a b:c",
    "DHCP:On",
    "SECURITY:WPA",
    "RESTART:now",
  ]);
});

test("nothing is sent without a thermostat, a complete key or the name of a network", async () => {
  const thermostat = placeThermostat({ key: KEY });
  await expect(verifyConnectionKey("4C0")).rejects.toThrow("10 bytes");
  const network = { ssid: "", security: "OPEN" };
  await expect(disableAdHocAndConnectToOrvelaUsingSSIDAndPassword(network, KEY)).rejects.toThrow("SSID");
  thermostat.isReachable = false;
  await expect(verifyConnectionKey(KEY)).rejects.toThrow();
  // The promise resolves although the command fails, since the error could contain the password.
  await disableAdHocAndConnectToOrvelaUsingSSIDAndPassword({ ...network, ssid: "Own" }, KEY);
  expect(thermostat.commands).toEqual([]);
});

test("all requests end if the thermostat doesn't answer", async () => {
  placeThermostat();
  vi.mocked(PlatformInterface.nativeHTTPRequest).mockReturnValue(new Promise(() => {}));
  await expect(getVisibleWifiNetworks()).rejects.toThrow("in time");
  await expect(setConnectionPinForOrvela("123456", KEY)).rejects.toThrow("in time");
  await expect(verifyConnectionKey(KEY)).rejects.toThrow("in time");
});
