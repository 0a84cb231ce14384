/** Technical data of a thermostat for support staff, and tests that they can run. */
import { type Action, feature } from "./device";

export const advancedInfo = (id: number) =>
  feature(
    "advanced_info",
    {},
    { measure_signal: answers("-61 dB"), test_equipment: answers("All stages work.") },
    { items: listItems(`/mobile/devices/${id}/advanced_info`, `K${100000 + id}`) },
  );

const answers = (message: string): Action => ({ isLong: true, run: () => ({ message }) });

const listItems = (href: string, serialNumber: string) => [
  { value: "Thermostat" },
  { label: "Firmware", value: "3.4.1" },
  { label: "Serial Number", value: serialNumber },
  { label: "Equipment", value: "Heat pump, 2 stages\nElectric auxiliary heat" },
  { value: "Diagnostics" },
  {
    label: "Signal",
    load_link: { href: `${href}/measure_signal`, method: "POST" },
    load_link_label: "Measure",
    timeout_message: "The thermostat takes too long to answer.",
  },
  {
    label: "Equipment Test",
    load_link: { href: `${href}/test_equipment`, method: "POST" },
    load_link_label: "Start",
    warning_message: "Heating and cooling stop during the test. Start it?",
    alert_result: true,
    timeout_message: "The thermostat takes too long to answer.",
  },
];
