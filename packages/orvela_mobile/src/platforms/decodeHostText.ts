/** Decodes a percent-encoded text from the native host. Whatever isn't valid percent-encoding stays as it is. */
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
