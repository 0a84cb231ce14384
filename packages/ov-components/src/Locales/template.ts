/**
 * Fills the placeholders of a text: the value `label` replaces "#{LABEL}#". Placeholders inside a value aren't
 * replaced, since names that users enter may contain anything.
 */
export function template(text: string, values: Record<string, string | number>): string {
  const valuesByPlaceholder = new Map(
    Object.entries(values).map(([name, value]) => [name.toUpperCase(), String(value)]),
  );
  return text.replace(/#\{(.*?)\}#/g, (placeholder, name) => valuesByPlaceholder.get(name) ?? placeholder);
}
