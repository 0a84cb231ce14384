/**
 * What the service sends, read into what the app expects. Each record says once of which kind its fields are, and the
 * compiler knows it from there:
 *
 *     const fields = { name: text, level: number, scenes: list(record({ title: text })) };
 *     readFields(sent, fields).level; // number | undefined
 *
 * A number may come as text, and a text of digits as a number. Null is nothing told, and so is what is of another kind: a
 * device lacks its status then, and not its tile or its whole page.
 */
import { isNull, mapValues, omitBy } from "es-toolkit";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { isLink, type LinkRecord } from "orvela_mobile/framework/link";
import type { ServerIcon } from "./device";

export interface Kind<Value> {
  /** Gives what the app makes of a value, or undefined where that is nothing. */
  read(sent: unknown): Value | undefined;
}

export type Fields = Record<string, Kind<unknown>>;

/** Any record may leave out anything. */
export type Told<F extends Fields> = {
  [Name in keyof F]?: F[Name] extends Kind<infer Value> ? Value : never;
};

export const text: Kind<string> = {
  read: (sent) => (typeof sent === "string" || typeof sent === "number" ? String(sent) : undefined),
};

/** Shown as it came, with its unit or without. */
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

/** For what goes back to the service as it came, and for what is judged where it is drawn. */
export const asSent = <Value>(): Kind<Value> => ({ read: (sent) => (sent as Value | null) ?? undefined });

export const icon = asSent<ServerIcon>();

export const link: Kind<LinkRecord> = { read: (sent) => (isLink(sent) ? sent : undefined) };

type Complete<F extends Fields, Needed extends keyof F> = Told<F> & Required<Pick<Told<F>, Needed>>;

/** One that lacks a `needed` field is none for the app. */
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

/** Passes over what is of another kind. */
export const list = <Value>(kind: Kind<Value>): Kind<Value[]> => ({
  read: (sent) =>
    Array.isArray(sent) ? sent.map(kind.read).filter((value) => value !== undefined) : undefined,
});

/** Passes over nothing: each value goes by its position. */
export const row = <Value>(kind: Kind<Value>): Kind<(Value | undefined)[]> => ({
  read: (sent) => (Array.isArray(sent) ? sent.map(kind.read) : undefined),
});

/** A configuration for the charting component, which would take null for a setting. */
export const chart: Kind<object> = {
  read: (sent) => record({ series: list(record({})) }).read(omitNulls(sent)),
};

function omitNulls(value: unknown): unknown {
  // In a list it is a gap between the figures.
  if (Array.isArray(value)) return value.map(omitNulls);
  return isPlainMap(value) ? mapValues(omitBy(value, isNull), omitNulls) : value;
}

/** What no field is declared for stays as it came. */
export function readFields<Sent extends object, F extends Fields>(sent: Sent, fields: F): Sent & Told<F> {
  const read = { ...sent } as Record<string, unknown>;
  for (const name in fields) if (name in read) read[name] = fields[name].read(read[name]);
  return read as Sent & Told<F>;
}
