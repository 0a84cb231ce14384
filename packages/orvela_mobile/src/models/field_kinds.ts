import { isPlainMap } from "orvela_mobile/framework/deep_equal";

const isText = (value: unknown) => typeof value === "string";
const isRecordList = (value: unknown) =>
  Array.isArray(value) && value.every((item) => isPlainMap(item) && findWrongKinds(item).length === 0);

/** What screens take for granted wherever a record has it. */
const KINDS = Object.entries({
  display_value: isText,
  generic_input_sensors: isRecordList,
  label: isText,
  occupancy_mode: isText,
  options: isRecordList,
  status: isText,
});

/**
 * The record without what is of another kind than the app expects: that counts as untold. So a device lacks its
 * status, say, and not its tile or its whole page.
 */
export function omitWrongKinds<Fields extends object>(record: Fields): Fields {
  const wrong = findWrongKinds(record as Record<string, unknown>);
  if (wrong.length === 0) return record;
  return { ...record, ...Object.fromEntries(wrong.map((name) => [name, undefined])) };
}

function findWrongKinds(record: Record<string, unknown>): string[] {
  return KINDS.flatMap(([name, isRight]) =>
    record[name] === undefined || isRight(record[name]) ? [] : name,
  );
}
