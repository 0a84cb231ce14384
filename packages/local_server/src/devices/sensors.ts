/** What tells of the building: a sensor, an alarm, solar panels. */
import { battery, createDevice, feature, flips } from "./device";

export const motionSensor = (id: number) =>
  createDevice(id, "Hallway Sensor", "sensor", "sensor_motion_idle", [
    feature("sensor", { sensor_type: "Temperature", value: 71, unit: "°" }),
    battery(42),
  ]);

export const alarm = (id: number) =>
  createDevice(id, "Stock Room Alarm", "alarm", "siren_off", [
    feature("alarm", { status: "off" }, { toggle: flips("on", "off") }),
  ]);

export const solarRoof = (id: number) =>
  createDevice(id, "Solar Roof", "solar", "sun", [
    feature("solar_panel", {
      is_setup: true,
      energy_production_current: 4.2,
      energy_production_today: 21,
      energy_production_month: 540,
      energy_production_lifetime: 15300,
      dollars_saved_today: 3,
      dollars_saved_month: 71,
      dollars_saved_lifetime: 2010,
      history_chart: { title: { text: "" }, series: [{ name: "Energy", data: [12, 18, 21, 20] }] },
    }),
  ]);
