/** The account's buildings: at first a store with every kind of device, and a warehouse. */
import { type Building, findBuilding, nextId } from "../account";
import { createBuilding, defineArea, linksOf } from "../area";
import { doorCamera, partnerCamera, streetCamera, yardCameras } from "../devices/cameras";
import { scenes, wallController } from "../devices/controllers";
import { createGroup } from "../devices/group";
import { homeThermostat } from "../devices/home_thermostat";
import { ceilingFan, lobbyLight, signSwitch, storageLight } from "../devices/lights";
import { deliveryGate, frontDoor } from "../devices/locks";
import { loadingDock, shade, waterValve } from "../devices/openings";
import { alarm, motionSensor, smokeDetector, solarRoof } from "../devices/sensors";
import { partnerHome, roomSensor, wifiDevices } from "../devices/services";
import { speaker } from "../devices/speakers";
import { sprinkler } from "../devices/sprinklers";
import { thermostat } from "../devices/thermostat";
import { resourceLink } from "../links";
import { type FormField, offerForm } from "../offer_form";
import { Refusal } from "../reply";
import { on } from "../router";
import { describeIntegrations } from "./integrations";

defineArea({
  start: () => ({ buildings: [store(), warehouse()] }),
  links: {
    session: ({ buildings }) => ({
      child: buildings.map(({ id, name }) => resourceLink("location", `/mobile/houses/${id}`, { id, name })),
    }),
    building: ({ id }) => ({ edit: editForm({ building: id }) }),
  },
  hint: ({ buildings }) =>
    `Buildings: ${buildings.map(({ name, devices }) => `${name} (${devices.length} devices)`).join(", ")}`,
});

const store = () =>
  createBuilding({
    id: 1,
    name: "Main Street Store",
    postal_code: "62701",
    devices: [
      thermostat({ id: 11, name: "Sales Floor", temperature: 73 }),
      thermostat({ id: 12, name: "Stock Room", temperature: 66, mode: "HEAT", occupiedPair: [68, 74] }),
      thermostat({ id: 13, name: "Break Room", temperature: 78, mode: "COOL", isOccupied: false }),
      createGroup(20, "Offices", [
        thermostat({ id: 14, name: "Front Office", temperature: 71 }),
        thermostat({ id: 15, name: "Back Office", temperature: 70, isConnected: false }),
      ]),
      frontDoor(31),
      deliveryGate(32),
      lobbyLight(33),
      signSwitch(34),
      ceilingFan(35),
      loadingDock(36),
      waterValve(37),
      alarm(38),
      shade(39),
      doorCamera(40),
      speaker(41),
      sprinkler(42),
      motionSensor(43),
      scenes(44),
      solarRoof(45),
      ...wifiDevices(46),
      storageLight(48),
      smokeDetector(49),
      partnerCamera(50),
      partnerHome(51),
      wallController(52),
      roomSensor(53),
      yardCameras(54),
      streetCamera(59),
    ],
  });

const freezer = {
  sensor_id: 1,
  label: "Freezer",
  enabled: true,
  calibrated_temperature: 4,
  sensor_high_limit: 20,
  sensor_low_limit: -10,
  notified_for_alert: false,
  notification_type: "none",
};

const warehouse = () =>
  createBuilding({
    id: 2,
    name: "Harbor Warehouse",
    postal_code: "97201",
    currentMode: 22,
    devices: [
      thermostat({
        id: 16,
        name: "Cold Storage",
        temperature: 61,
        mode: "COOL",
        occupiedPair: [58, 62],
        inputSensors: [freezer],
      }),
      thermostat({ id: 17, name: "Dispatch", temperature: 69 }),
    ],
  });

/** Creates a home, for the residential edition. */
export const createHome = () =>
  createBuilding({
    id: 9,
    name: "Maple Street",
    postal_code: "05401",
    devices: [homeThermostat(91, "Hallway"), frontDoor(92), storageLight(93), speaker(94), sprinkler(95)],
  });

/** Creates a building with many thermostats, for development and performance tests. */
export const createLargeBuilding = (id: number, deviceCount: number) =>
  createBuilding({
    id,
    name: `Campus ${id}`,
    postal_code: "10001",
    events: [],
    devices: Array.from({ length: deviceCount }, (_, i) =>
      thermostat({ id: id * 1000 + i, name: `Room ${i + 1}`, temperature: 64 + (i % 14) }),
    ),
  });

const describe = (building: Building) => {
  const { id, name, postal_code } = building;
  const self = { href: `/mobile/houses/${id}` };
  const integrations = describeIntegrations(id, building.integrations);
  return { id, name, postal_code, integrations, _links: { self, ...linksOf("building", building) } };
};

const fieldsOf = ({ name, postal_code }: Partial<Building> = {}): FormField[] => [
  { name: "name", label: "Name", type: "text", value: name, required: true },
  { name: "postal_code", label: "Postal Code", type: "text", value: postal_code, patternType: "postal" },
];

const editForm = offerForm({
  path: "/mobile/houses/:building/edit",
  commitTo: "PUT /mobile/houses/:building/edit",
  title: "Edit Building",
  fields: (call) => fieldsOf(findBuilding(call)),
  commit(values, call) {
    Object.assign(findBuilding(call), values);
  },
});

// Adds the form for new buildings. The app knows the path of this form and needs no link to it.
offerForm({
  path: "/mobile/houses/new",
  commitTo: "POST /mobile/houses",
  title: "New Building",
  fields: () => fieldsOf(),
  commit(values, { account }) {
    const building = createBuilding({ ...values, id: nextId(account.buildings), devices: [] });
    account.buildings.push(building);
    return describe(building);
  },
});

on("GET /mobile/houses/:building", (call) => describe(findBuilding(call)));

on("PUT /mobile/houses/:building", (call) => {
  const building = findBuilding(call);
  building.name = call.body.name ?? building.name;
  return describe(building);
});

on("DELETE /mobile/houses/:building", (call) => {
  const building = findBuilding(call);
  if (building.devices.length > 0) throw new Refusal(422, "This building still has devices.");
  call.account.buildings = call.account.buildings.filter((other) => other !== building);
  return {};
});
