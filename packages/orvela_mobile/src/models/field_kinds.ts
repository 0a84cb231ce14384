import { isPlainMap } from "orvela_mobile/framework/deep_equal";

const isText = (value: unknown) => typeof value === "string";
const isTextList = (value: unknown) => Array.isArray(value) && value.every(isText);
const isShown = (value: unknown) => typeof value === "string" || typeof value === "number";
const isAmount = (value: unknown) => typeof value !== "object" && Number.isFinite(Number(value));
const isObject = (value: unknown) => typeof value === "object" && value !== null;
const isRecord = (value: unknown) => isPlainMap(value) && findWrongKinds(value).length === 0;
const isRecordList = (value: unknown) => Array.isArray(value) && value.every(isRecord);

/** What screens take for granted wherever a record has it. */
const KINDS = new Map<string, (value: unknown) => boolean>(
  Object.entries({
    blue: isAmount,
    button_text: isShown,
    cool: isAmount,
    current_state_text: isText,
    display: isRecord,
    display_value: isText,
    favorites: isTextList,
    generic_input_sensors: isRecordList,
    green: isAmount,
    label: isShown,
    maxButton: isRecord,
    message: isShown,
    minButton: isRecord,
    occupancy_mode: isText,
    options: isRecordList,
    postfix: isShown,
    ranges: Array.isArray,
    red: isAmount,
    requiredMessage: isShown,
    sensor_type: isText,
    status: isText,
    status_secondary: isText,
    status_tertiary: isText,
    step_values: isObject,
    title: isText,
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
