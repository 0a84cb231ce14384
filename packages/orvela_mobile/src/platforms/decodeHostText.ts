/** Hosts percent-encode the texts that they pass in; what is no such code stays as it is. */
export function decodeHostText(text: string): string {
  return decode(text) ?? text.replace(/(?:%[\da-f]{2})+/gi, (codes) => decode(codes) ?? codes);
}

function decode(text: string): string | undefined {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}
