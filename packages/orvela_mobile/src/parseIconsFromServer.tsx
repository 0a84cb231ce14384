import { DeviceThermostatIcon } from "orvela_mobile/components/DeviceThermostatIcon";
import type { ServerIcon } from "orvela_mobile/models/device";
import { type Icon, iconFromAPIName } from "ov-components/Icons";
import type { ReactElement } from "react";

/** An icon that the server has named. */
export interface IconRecord {
  name: string;
  class: Icon;
  modifiers: string[];
  /** A React key. Equal icons have equal keys. */
  key: string;
  element: ReactElement;
}

interface Options {
  showThermostatTemperatureModifier?: boolean;
  ignoreModifiers?: boolean;
}

/** Creates the icons that the server has named in a record. Skips names that the app doesn't know. */
export function parseIconsFromServer(icons: ServerIcon | undefined, options: Options = {}): IconRecord[] {
  return parseValues(icons).map((value) => ({ ...value, element: createElement(value, options) }));
}

type Value = Omit<IconRecord, "element">;
type Member = Exclude<ServerIcon, ServerIcon[]> | null | undefined;

function parseValues(icons: ServerIcon | undefined): Value[] {
  const members = ([icons] as unknown[]).flat(Number.POSITIVE_INFINITY) as Member[];
  return members.flatMap((member) => {
    const isRecord = typeof member === "object" && member !== null;
    const name = isRecord ? member.name : member;
    const knownClass = typeof name === "string" && iconFromAPIName(name);
    if (!knownClass) return [];
    const modifiers = isRecord
      ? [member.modifiers].flat().filter((modifier) => typeof modifier === "string")
      : [];
    return { name, class: knownClass, modifiers, key: isRecord ? `${name} ${modifiers.join(" ")}` : name };
  });
}

function createElement(value: Value, options: Options): ReactElement {
  if (value.name === "thermostat") {
    return (
      <DeviceThermostatIcon value={value} includeTemperature={!!options.showThermostatTemperatureModifier} />
    );
  }
  const Class = value.class;
  return <Class modifiers={options.ignoreModifiers ? undefined : value.modifiers} />;
}
