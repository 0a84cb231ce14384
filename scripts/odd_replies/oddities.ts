/** Lists and creates odd values in the server's records: null, a missing value, or a wrong type. */

export interface Oddity {
  /** The kind of record, as a path from its resource, such as "/mobile/devices/#.features[dimmer]". */
  record: string;
  name: string;
  form: "null" | "left out" | "text" | "number";
  /** The records that aren't used while this value is odd. */
  hidden: string[];
}

type Values = Record<string, unknown>;
type See = (owner: Values, record: string, name: string, hidden: readonly string[]) => void;

/** Fields without which the whole record is ignored or has another meaning. */
const DECISIVE = /^(_links|href|item_type|templated|type)$/;

/** Whether the whole record is ignored or has another meaning without this field. Features are identified by `name`. */
const isDecisive = (owner: Values, name: string) =>
  DECISIVE.test(name) || (name === "name" && "actions" in owner);

const isObject = (value: unknown): value is Values => typeof value === "object" && value !== null;

/** Calls `see` for each value in a reply, the innermost first. Returns the paths of all records in the reply. */
function visit(value: unknown, path: string, see: See): string[] {
  if (!isObject(value)) return [];
  const record = getAddress(value) ?? path;
  const isList = Array.isArray(value);
  const parts = Object.entries(value).map(([name, part]): [string, string[]] => [
    name,
    visit(part, isList ? record + describeMember(part) : `${record}.${name}`, see),
  ]);
  const all = [record, ...parts.flatMap(([, records]) => records)];
  for (const [name, records] of parts) {
    // Calls `see` only for the first item of a list, since all items are alike.
    if (!isList || name === "0") see(value, record, name, isDecisive(value, name) ? all : records);
  }
  return all;
}

/** The path of a record without its numbers, which identifies the kind of record. */
function getAddress({ _links }: Values): string | undefined {
  const { href } = ((_links as Values | undefined)?.self ?? {}) as Values;
  return typeof href === "string" ? new URL(href, "http://x").pathname.replace(/\d+/g, "#") : undefined;
}

const describeMember = (member: unknown) =>
  isObject(member) ? `[${member.item_type ?? (member.actions ? member.name : member.type) ?? ""}]` : "[]";

/** Lists all values of a reply that can be made odd. */
export function listOddities(reply: unknown): Oddity[] {
  const oddities: Oddity[] = [];
  visit(reply, "reply", (owner, record, name, hidden) => {
    const value = owner[name];
    if (value === null || value === undefined) return;
    const forms: Oddity["form"][] = ["null"];
    if (!Array.isArray(owner)) forms.push("left out");
    if (typeof value === "number") forms.push("text");
    if (typeof value === "string" && /^\d+$/.test(value)) forms.push("number");
    oddities.push(...forms.map((form) => ({ record, name, form, hidden: [...new Set(hidden)] })));
  });
  return oddities;
}

export const describeOddity = ({ record, name, form }: Oddity) => `${record} ${name}: ${form}`;

/** Applies odd values to a reply. Returns those that were applied. */
export function makeOdd(reply: unknown, oddities: readonly Oddity[]): Oddity[] {
  const byPlace = new Map(oddities.map((oddity) => [`${oddity.record} ${oddity.name}`, oddity]));
  const fitting = new Set<Oddity>();
  visit(reply, "reply", (owner, record, name) => {
    const oddity = byPlace.get(`${record} ${name}`);
    if (!oddity) return;
    fitting.add(oddity);
    if (oddity.form === "null") owner[name] = null;
    else if (oddity.form === "left out") delete owner[name];
    else owner[name] = oddity.form === "text" ? String(owner[name]) : Number(owner[name]);
  });
  return [...fitting];
}

/**
 * Divides the odd values into as few groups as possible. Within a group, no odd value keeps the app from using the
 * record of another one.
 */
export function groupOddities(oddities: readonly Oddity[]): Oddity[][] {
  const groups: Oddity[][] = [];
  for (const oddity of oddities) {
    const group = groups.find((others) => !others.some((other) => isInTheWay(oddity, other)));
    if (group) group.push(oddity);
    else groups.push([oddity]);
  }
  return groups;
}

const isInTheWay = (one: Oddity, other: Oddity) =>
  one.record === other.record || one.hidden.includes(other.record) || other.hidden.includes(one.record);
