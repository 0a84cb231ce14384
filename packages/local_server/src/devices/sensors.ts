/** Sensors, an alarm and solar panels. */
import { raiseAlert } from "../areas/alerts";
import { battery, createDevice, feature, show } from "./device";

export const motionSensor = (id: number) =>
  createDevice(
    id,
    "Hallway Sensor",
    "motion_sensor",
    "sensor_motion_idle",
    [
      feature("sensor", { sensor_type: "Motion", status: "Idle" }),
      feature("sensor", { sensor_type: "Temperature", value: 71, unit: "°" }),
      feature("sensor", { sensor_type: "Relative Humidity", value: 45, unit: "%" }),
      battery(42),
    ],
    { status_secondary: "No motion since 7:40 AM" },
  );

/** A smoke detector of an old kind, which has no features. */
export const smokeDetector = (id: number) =>
  createDevice(id, "Kitchen Smoke Detector", "smoke_detector", "smoke_detector_idle", [], {
    value: 0,
    current_state_text: "No smoke",
    battery_level: 90,
  });

export const alarm = (id: number) =>
  createDevice(
    id,
    "Stock Room Alarm",
    "alarm",
    "siren_off",
    [
      feature(
        "alarm",
        { status: "off" },
        {
          toggle: {
            isToggle: true,
            run: ({ device, fields, account }) => {
              fields.status = fields.status === "on" ? "off" : "on";
              show(device, `siren_${fields.status}`, String(fields.status));
              if (fields.status === "on") raiseAlert(account, device, "has gone off");
            },
          },
        },
      ),
    ],
    { status: "off" },
  );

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
      history_chart: {
        chart: { type: "column" },
        title: { text: "" },
        xAxis: { categories: ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"] },
        yAxis: { title: { text: "kWh" } },
        series: [{ name: "Energy", data: [12, 18, 21, 20, 9, 17, 21] }],
        credits: { enabled: false },
      },
    }),
  ]);
