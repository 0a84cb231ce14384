/**
 * Fills the placeholders of a text: `label` goes to "#{LABEL}#". What a value contains is never filled
 * in turn, since people name their devices as they like.
 */
export function template(text: string, values: Record<string, string | number>): string {
  const valuesByPlaceholder = new Map(
    Object.entries(values).map(([name, value]) => [name.toUpperCase(), String(value)]),
  );
  return text.replace(/#\{(.*?)\}#/g, (placeholder, name) => valuesByPlaceholder.get(name) ?? placeholder);
}
