import { PlatformInterface } from "orvela_mobile/platform";
import { placeZephlin, speedUpTimers } from "orvela_mobile/testing/accessPoints";
import { afterEach, expect, test, vi } from "vitest";
import {
  disableAdHocAndConnectToOrvelaUsingSSIDAndPassword,
  getVisibleWifiNetworks,
  setConnectionPinForOrvela,
  testCanTalkToDevice,
} from "./zephlin";

afterEach(() => vi.restoreAllMocks());

test("the names of networks aren't changed, and each network is listed once", async () => {
  placeZephlin([
    "# 0 1 -45 AA:BB:CC:DD:EE:01 54 WPA2-AES AP 10 Two  Words",
    "# 1 6 -50 AA:BB:CC:DD:EE:02 54 Open AP 6  Début",
    "# 2 6 -55 AA:BB:CC:DD:EE:03 54 WPA2-Mixed AP 10 Two  Words",
    "# 3 6 -60 AA:BB:CC:DD:EE:04 54 Unknown AP 0 ",
    "# 4 6 -65 AA:BB:CC:DD:EE:05 54 WEP AP 99 Wrong length",
  ]);
  expect(await getVisibleWifiNetworks()).toEqual([
    { id: "0", ssid: "Two  Words", secure: true },
    { id: "1", ssid: "Début", secure: false },
    { id: "3", ssid: "", secure: false },
    { id: "4", ssid: "Wrong length", secure: true },
  ]);
});

test("the PIN is stored on the device before the device joins the network", async () => {
  const { commands } = placeZephlin();
  await setConnectionPinForOrvela("123456");
  await disableAdHocAndConnectToOrvelaUsingSSIDAndPassword({ ssid: "Two  Words" });
  expect(commands).toEqual([
    "file_create -o orvela.pin 6",
    "stream_write 3 6 4 MTIzNDU2",
    "set wl s Two  Words",
    "set wl p ",
    "save",
    "reboot",
  ]);
});

test.each([
  [{ code: 404, body: "" }, "Zephlin HTTP error: 404"],
  [{ code: 200, body: '{"code":1,"response":"Unknown command"}' }, "Unknown command"],
  [{ code: 200, body: "<html>" }, "JSON"],
])("the reply %o is an error", async (answer, message) => {
  placeZephlin();
  vi.mocked(PlatformInterface.nativeHTTPRequest).mockResolvedValue(answer);
  await expect(testCanTalkToDevice()).rejects.toThrow(message);
});

test("a request ends if the device doesn't answer", async () => {
  placeZephlin();
  vi.mocked(PlatformInterface.nativeHTTPRequest).mockReturnValue(new Promise(() => {}));
  const stopHurry = speedUpTimers(Number.POSITIVE_INFINITY);
  await expect(testCanTalkToDevice()).rejects.toThrow("in time");
  stopHurry();
});
