import { isPlainMap } from "orvela_mobile/framework/deep_equal";

const isText = (value: unknown) => typeof value === "string";
const isTextList = (value: unknown) => Array.isArray(value) && value.every(isText);
const isShown = (value: unknown) => typeof value === "string" || typeof value === "number";
const isAmount = (value: unknown) => typeof value !== "object" && Number.isFinite(Number(value));
/** Null where there is nothing to measure. */
const isMeasured = (value: unknown) => value === null || isAmount(value);
const isObject = (value: unknown) => typeof value === "object" && value !== null;
const isRecord = (value: unknown) => isPlainMap(value) && findWrongKinds(value).length === 0;
const isRecordList = (value: unknown) => Array.isArray(value) && value.every(isRecord);

/** What screens take for granted wherever a record has it. */
const KINDS = new Map<string, (value: unknown) => boolean>(
  Object.entries({
    app_version: isShown,
    blue: isAmount,
    button_text: isShown,
    compressor_speed: isMeasured,
    cool: isAmount,
    current_state_text: isText,
    display: isRecord,
    display_value: isText,
    dollars_saved_lifetime: isShown,
    dollars_saved_month: isShown,
    dollars_saved_today: isShown,
    energy_production_current: isShown,
    energy_production_lifetime: isShown,
    energy_production_month: isShown,
    energy_production_today: isShown,
    favorites: isTextList,
    first_name: isShown,
    generic_input_sensors: isRecordList,
    green: isAmount,
    indoor_humidity: isMeasured,
    integrations: isRecordList,
    label: isShown,
    login: isShown,
    manufacturer: isShown,
    maxButton: isRecord,
    message: isShown,
    minButton: isRecord,
    occupancy_mode: isText,
    options: isRecordList,
    os_version: isShown,
    outdoor_temperature: isMeasured,
    percent_open: isMeasured,
    platform: isShown,
    postal_code: isShown,
    postfix: isShown,
    ranges: Array.isArray,
    red: isAmount,
    requiredMessage: isShown,
    sensor_type: isText,
    setpoint_cool: isMeasured,
    setpoint_cool_max: isMeasured,
    setpoint_cool_min: isMeasured,
    setpoint_delta: isMeasured,
    setpoint_heat: isMeasured,
    setpoint_heat_max: isMeasured,
    setpoint_heat_min: isMeasured,
    setpoint_increment: isMeasured,
    status: isText,
    status_secondary: isText,
    status_tertiary: isText,
    step_values: isObject,
    temperature: isMeasured,
    title: isText,
    volume: isMeasured,
    warm: isAmount,
  }),
);

/**
 * The record without what is of another kind than the app expects: that counts as untold. So a device lacks its
 * status, say, and not its tile or its whole page.
 */
export function omitWrongKinds<Fields extends object>(record: Fields): Fields {
  const wrong = findWrongKinds(record as Record<string, unknown>);
  if (wrong.length === 0) return record;
  return { ...record, ...Object.fromEntries(wrong.map((name) => [name, undefined])) };
}

/** A plain loop: a large building has thousands of records. */
function findWrongKinds(record: Record<string, unknown>): string[] {
  const wrong: string[] = [];
  for (const name in record) {
    const isRight = KINDS.get(name);
    if (isRight && record[name] !== undefined && !isRight(record[name])) wrong.push(name);
  }
  return wrong;
}
