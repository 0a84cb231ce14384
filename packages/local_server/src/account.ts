/** The account that the server starts with: what a small business would have. */
import {
  alarm,
  ceilingFan,
  deliveryGate,
  doorCamera,
  frontDoor,
  loadingDock,
  lobbyLight,
  motionSensor,
  outsideServices,
  shade,
  signSwitch,
  solarRoof,
  speaker,
  sprinkler,
  waterValve,
  wifiDevices,
} from "./features/devices";
import type { Device } from "./features/feature";
import { thermostat } from "./features/thermostat";

export interface Mode {
  id: number;
  name: string;
  icon: string;
}

export interface ServiceEvent {
  device_name: string;
  user_name: string;
  description: string;
  occurred_at: string;
}

export interface Building {
  id: number;
  name: string;
  postal_code: string;
  devices: Device[];
  modes: Mode[];
  currentMode: number;
  events: ServiceEvent[];
}

export interface Phone {
  phone_id: string;
  api_key: string;
  name: string;
  platform: string;
}

export interface Account {
  login: string;
  password: string;
  activationCode: string;
  locale: string;
  phones: Phone[];
  buildings: Building[];
}

const group = (id: number, name: string, members: Device[]): Device => ({
  id,
  name,
  type: "group",
  icon: members.map((member) => member.icon),
  // The app knows a group by its type and finds the members behind its links.
  features: [],
  members,
});

const modes = (): Mode[] => [
  { id: 21, name: "Home", icon: "home.png" },
  { id: 22, name: "Away", icon: "away.png" },
  { id: 23, name: "Vacation", icon: "vacation.png" },
];

const descriptions = [
  "Set to Cooling",
  "Set to System Idle",
  "Heat setpoint set to 70",
  "Cool setpoint set to 75",
];

const events = (deviceName: string): ServiceEvent[] =>
  Array.from({ length: 45 }, (_, i) => ({
    device_name: deviceName,
    user_name: "Device Event",
    description: descriptions[i % descriptions.length],
    occurred_at: new Date(Date.now() - i * 47 * 60_000).toISOString(),
  }));

export const startingAccount = (): Account => ({
  login: "owner",
  password: "orchard-17",
  activationCode: "123456789012",
  locale: "en_us",
  phones: [],
  buildings: [
    {
      id: 1,
      name: "Main Street Store",
      postal_code: "62701",
      modes: modes(),
      currentMode: 21,
      events: events("Sales Floor"),
      devices: [
        thermostat({ id: 11, name: "Sales Floor", temperature: 73 }),
        thermostat({ id: 12, name: "Stock Room", temperature: 66, mode: "HEAT", occupiedPair: [68, 74] }),
        thermostat({ id: 13, name: "Break Room", temperature: 78, mode: "COOL", isOccupied: false }),
        group(20, "Offices", [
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
        outsideServices(44),
        solarRoof(45),
        ...wifiDevices(46),
      ],
    },
    {
      id: 2,
      name: "Harbor Warehouse",
      postal_code: "97201",
      modes: modes(),
      currentMode: 22,
      events: events("Cold Storage"),
      devices: [
        thermostat({
          id: 16,
          name: "Cold Storage",
          temperature: 61,
          mode: "COOL",
          occupiedPair: [58, 62],
          inputSensors: [
            {
              sensor_id: 1,
              label: "Freezer",
              enabled: true,
              calibrated_temperature: 4,
              sensor_high_limit: 20,
              sensor_low_limit: -10,
              notified_for_alert: false,
              notification_type: "none",
            },
          ],
        }),
        thermostat({ id: 17, name: "Dispatch", temperature: 69 }),
      ],
    },
  ],
});

/** A building with as many thermostats as a test of speed wants. */
export const largeBuilding = (id: number, deviceCount: number): Building => ({
  id,
  name: `Campus ${id}`,
  postal_code: "10001",
  modes: modes(),
  currentMode: 21,
  events: [],
  devices: Array.from({ length: deviceCount }, (_, i) =>
    thermostat({ id: id * 1000 + i, name: `Room ${i + 1}`, temperature: 64 + (i % 14) }),
  ),
});
