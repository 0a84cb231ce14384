/** Simulates the heating and cooling of a thermostat. */
import { Refusal } from "../reply";
import { type Device, type Fields, findFeature } from "./device";

export function chooseMode(device: Device, name: string, value: unknown): void {
  const fields = findFeature(device, name)?.fields;
  const options = (fields?.options ?? []) as { value: unknown; label: string; header?: boolean }[];
  const option = options.find((each) => each.value === value && !each.header);
  if (!fields || !option) throw new Refusal(422, `${device.name} can't be set to ${value}.`);
  Object.assign(fields, { value, display_value: option.label });
  updateClimateStatus(device);
}

/** Updates whether the thermostat heats or cools, from its mode, its setpoints and the temperature. */
export function updateClimateStatus(device: Device): void {
  const climate = findFeature(device, "thermostat")?.fields;
  const mode = findFeature(device, "thermostat_mode")?.fields.value;
  if (!climate) return;
  const { temperature, setpoint_heat: heat, setpoint_cool: cool } = climate as Record<string, number>;
  const heats = (mode === "AUTO" || mode === "HEAT") && temperature < heat;
  const cools = (mode === "AUTO" || mode === "COOL") && temperature > cool;
  const isConnected = findFeature(device, "connection")?.fields.is_connected;
  climate.status = !isConnected ? "Not Connected" : heats ? "Heating" : cools ? "Cooling" : "System Idle";
  climate.status_icon = { name: climate.status, modifiers: [] };
  const modifiers = [`temperature-${temperature}`, ...(isConnected ? [] : ["disconnected"])];
  device.icon = { name: "thermostat", modifiers };
}

/** Returns the thermostat's fields. Setpoints that the current mode doesn't use become null. */
export function visibleClimate(device: Device, fields: Fields): Fields {
  const mode = findFeature(device, "thermostat_mode")?.fields.value;
  const uses = (one: string) => mode === "AUTO" || mode === one;
  return {
    ...fields,
    setpoint_heat: uses("HEAT") ? fields.setpoint_heat : null,
    setpoint_cool: uses("COOL") ? fields.setpoint_cool : null,
  };
}

/** Sets the room temperature that the thermostat measures. */
export function setRoomTemperature(thermostat: Device, temperature: number): Device {
  const climate = findFeature(thermostat, "thermostat");
  if (climate) climate.fields.temperature = temperature;
  updateClimateStatus(thermostat);
  return thermostat;
}
