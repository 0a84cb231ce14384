import { MediaType } from "orvela_mobile/framework/media_type";
import { Location } from "orvela_mobile/models/location";
import { expect, test } from "vitest";
import { SonavikHomeProfile } from "./home_profile";

const record = (href: string, more: object) => ({ ...more, _links: { self: { href } } });
const device = (number: number, type: string, more?: object) =>
  record(`/devices/${number}?v=2`, { name: `${type} ${number}`, type, features: [], ...more });
const group = (...members: object[]) => ({ features: [{ name: "group", members }] });

async function createProfile(devices: object[], automations: object[] = []) {
  const list = (item_type: MediaType, items: object[]) => ({
    href: `/lists/${item_type}`,
    type: MediaType.COLLECTION,
    data: { item_type, items },
  });
  const child = [list(MediaType.DEVICE, devices), list(MediaType.AUTOMATION, automations)];
  const result = { name: "Store", _links: { self: { href: "/houses/4" }, child } };
  const location = new Location({ success: true, result }, { parse: true });
  await location.whenListsApplied();
  return new SonavikHomeProfile(location);
}

test("voice control gets one entry for each device, also for those in groups, with the zones of thermostats", async () => {
  const lamp = device(1, "switch");
  const profile = await createProfile(
    [
      lamp,
      device(6, "vvk_thermostat"),
      device(2, "group", group(lamp, device(3, "switch"))),
      device(4, "vvk_thermostat", group(device(5, "zone"))),
      record("/devices/unnumbered", { name: "Ghost", type: "switch" }),
    ],
    [record("/automations/1", { name: "Night" })],
  );
  expect(profile).toMatchObject({ id: 4, name: "Store" });
  expect(profile.devices.map(({ type, id, zones }) => [type, id, zones?.map((zone) => zone.name)])).toEqual([
    ["switch", 1, undefined],
    ["vvk_thermostat", 6, ["vvk_thermostat 6"]],
    ["switch", 3, undefined],
    ["vvk_thermostat", 4, ["zone 5"]],
    ["automation", 1, undefined],
  ]);
});

test("types of sensors have a uniform spelling and occur once", async () => {
  const features = [
    { name: "sensor", sensor_type: "Relative Humidity" },
    { name: "sensor", sensor_type: "waterLeak" },
  ];
  const { devices } = await createProfile([
    device(1, "sensor", { sensor_type: "relative-humidity", features }),
  ]);
  expect(devices[0].sensors).toEqual([{ type: "relative_humidity" }, { type: "water_leak" }]);
});
