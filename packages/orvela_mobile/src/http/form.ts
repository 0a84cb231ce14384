/** The fields of a record as a form sends them. */
export function toFormText(fields: object): string {
  const pairs = Object.entries(fields).filter(([, value]) => value !== undefined);
  return new URLSearchParams(pairs.map(([name, value]) => [name, String(value ?? "")])).toString();
}
