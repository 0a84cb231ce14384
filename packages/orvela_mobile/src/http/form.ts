/** Encodes an object as form fields. */
export function toFormText(fields: object): string {
  const pairs = Object.entries(fields).filter(([, value]) => value !== undefined);
  return new URLSearchParams(pairs.map(([name, value]) => [name, String(value ?? "")])).toString();
}
