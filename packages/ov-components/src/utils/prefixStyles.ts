import type { CSSProperties } from "react";

export type StylesObject = CSSProperties;

type StyleEntries = Record<string, unknown>;

const VENDORS = [
  ["Webkit", "-webkit-"],
  ["ms", "-ms-"],
] as const;

const prefixedProperties = new Map<string, string | undefined>();
const prefixedValues = new Map<string, string>();

/**
 * Adds the vendor prefixes that the current web view needs. Takes one style object or an object of several, changes
 * it and returns it.
 */
export function prefixStyles(styles: StylesObject): StylesObject;
export function prefixStyles<Name extends string>(
  styles: Record<Name, StylesObject>,
): Record<Name, StylesObject>;
export function prefixStyles(styles: object) {
  if (typeof document === "undefined") return styles;

  const entries = styles as StyleEntries;
  for (const property of Object.keys(entries)) {
    const value = entries[property];
    if (typeof value === "object" && value !== null) {
      prefixStyles(value);
      continue;
    }
    const prefixedValue = typeof value === "string" ? prefixValue(property, value) : value;
    // Writes a value only if it differs, since React may have frozen a style object that it has rendered.
    if (prefixedValue !== value) entries[property] = prefixedValue;

    const prefixedProperty = prefixProperty(property);
    if (prefixedProperty && entries[prefixedProperty] !== prefixedValue) {
      entries[prefixedProperty] = prefixedValue;
    }
  }
  return styles;
}

/** Returns the prefixed name of a property if the web view knows only that name. */
function prefixProperty(property: string) {
  if (!prefixedProperties.has(property)) {
    prefixedProperties.set(property, findPrefixedProperty(property));
  }
  return prefixedProperties.get(property);
}

function findPrefixedProperty(property: string) {
  const known = document.documentElement.style;
  if (property in known || property.startsWith("--")) return undefined;
  const capitalized = property[0].toUpperCase() + property.slice(1);
  return VENDORS.map(([vendor]) => vendor + capitalized).find((candidate) => candidate in known);
}

/**
 * Keywords that some web views know only under another name. Other values aren't checked, since this would slow down
 * the start.
 */
const RENAMED_KEYWORDS =
  /^((inline-)?(flex|grid)|sticky|(fit|min|max)-content|isolate|isolate-override|plaintext|anywhere)$/;

function prefixValue(property: string, value: string) {
  if (!RENAMED_KEYWORDS.test(value)) return value;
  const declaration = `${property}:${value}`;
  let prefixed = prefixedValues.get(declaration);
  if (prefixed === undefined) {
    prefixed = findPrefixedValue(property, value);
    prefixedValues.set(declaration, prefixed);
  }
  return prefixed;
}

function findPrefixedValue(property: string, value: string) {
  if (typeof CSS === "undefined") return value;
  const cssProperty = property.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
  if (CSS.supports(cssProperty, value)) return value;
  // Also tries "break-word" as a replacement for "anywhere", which Safari knows only since version 15.4.
  const otherValues = [...VENDORS.map(([, vendor]) => vendor + value), "break-word"];
  return otherValues.find((candidate) => CSS.supports(cssProperty, candidate)) ?? value;
}
