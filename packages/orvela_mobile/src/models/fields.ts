/**
 * Converts the server's records to the types that the app expects. The kinds of a record's fields are declared once,
 * and TypeScript derives the types from them:
 *
 *     const fields = { name: text, level: number, scenes: list(record({ title: text })) };
 *     readFields(sent, fields).level; // number | undefined
 *
 * Numbers and strings are converted if the server has sent the other type. Null and values of a wrong type become
 * undefined, so that an invalid field doesn't prevent the rest from being shown.
 */
import { isNull, mapValues, omitBy } from "es-toolkit";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { isLink, type LinkRecord } from "orvela_mobile/framework/link";
import type { ServerIcon } from "./device";

export interface Kind<Value> {
  /** Converts a value, or returns undefined if it is invalid. */
  read(sent: unknown): Value | undefined;
}

export type Fields = Record<string, Kind<unknown>>;

/** The type of a record with the declared fields, all of which are optional. */
export type AttributesOf<F extends Fields> = {
  [Name in keyof F]?: F[Name] extends Kind<infer Value> ? Value : never;
};

export const text: Kind<string> = {
  read: (sent) => (typeof sent === "string" || typeof sent === "number" ? String(sent) : undefined),
};

/** A field whose value is only shown: a number, or a string that may contain a unit. */
export const figure: Kind<string | number> = {
  read: (sent) => (typeof sent === "string" || typeof sent === "number" ? sent : undefined),
};

export const number: Kind<number> = {
  read(sent) {
    if (typeof sent !== "number" && (typeof sent !== "string" || sent.trim() === "")) return undefined;
    const value = Number(sent);
    return Number.isFinite(value) ? value : undefined;
  },
};

export const flag: Kind<boolean> = {
  read(sent) {
    if (typeof sent === "boolean") return sent;
    if (sent === 1 || sent === "1" || sent === "true") return true;
    return sent === 0 || sent === "0" || sent === "false" ? false : undefined;
  },
};

export const oneOf = <Value extends string>(...values: Value[]): Kind<Value> => ({
  read: (sent) => values.find((value) => value === sent),
});

/** A field whose value isn't checked here, since the app sends the value back unchanged or checks it later. */
export const asSent = <Value>(): Kind<Value> => ({ read: (sent) => (sent as Value | null) ?? undefined });

export const icon = asSent<ServerIcon>();

export const link: Kind<LinkRecord> = { read: (sent) => (isLink(sent) ? sent : undefined) };

type Complete<F extends Fields, Needed extends keyof F> = AttributesOf<F> &
  Required<Pick<AttributesOf<F>, Needed>>;

/** A field with an object, which is invalid if one of its `needed` fields is missing. */
export const record = <F extends Fields, Needed extends keyof F = never>(
  fields: F,
  ...needed: Needed[]
): Kind<Complete<F, Needed>> => ({
  read(sent) {
    if (!isPlainMap(sent)) return undefined;
    const told = readFields(sent, fields) as Complete<F, Needed>;
    return needed.every((name) => told[name] !== undefined) ? told : undefined;
  },
});

/** A field with a list, from which invalid items are removed. */
export const list = <Value>(kind: Kind<Value>): Kind<Value[]> => ({
  read: (sent) =>
    Array.isArray(sent) ? sent.map(kind.read).filter((value) => value !== undefined) : undefined,
});

/** A field with a list in which invalid items become undefined, so that the other items keep their positions. */
export const row = <Value>(kind: Kind<Value>): Kind<(Value | undefined)[]> => ({
  read: (sent) => (Array.isArray(sent) ? sent.map(kind.read) : undefined),
});

/**
 * A field with the configuration of a chart. Null values are removed, since the chart library would use them as
 * settings.
 */
export const chart: Kind<object> = {
  read: (sent) => record({ series: list(record({})) }).read(omitNulls(sent)),
};

function omitNulls(value: unknown): unknown {
  // Keeps null values in lists, where they mean gaps in the chart.
  if (Array.isArray(value)) return value.map(omitNulls);
  return isPlainMap(value) ? mapValues(omitBy(value, isNull), omitNulls) : value;
}

/** Converts the declared fields of a record. All others are kept unchanged. */
export function readFields<Sent extends object, F extends Fields>(
  sent: Sent,
  fields: F,
): Sent & AttributesOf<F> {
  const read = { ...sent } as Record<string, unknown>;
  for (const name in fields) if (name in read) read[name] = fields[name].read(read[name]);
  return read as Sent & AttributesOf<F>;
}
