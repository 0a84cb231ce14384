/**
 * Matches one field of comma-separated text, with or without quotes, and the comma or line end after the field. A
 * backslash escapes a comma or a quote.
 */
const FIELD =
  /(?:"((?:\\[,"]|\\(?![,"])|""|[^"\\])*)"|((?:\\[,"]|\\(?![,"])|[^",\r\n\\])*))(,|\r\n|\r|\n|$)/y;

/** Parses comma-separated text. Fields may be in double quotes. Throws if the quotes are malformed. */
export function parseCSV(text: string): string[][] {
  const lines = text.replace(/^\uFEFF/, "").replace(/(\r\n|\r|\n)$/, "");
  if (!lines) return [];
  const records: string[][] = [[]];
  FIELD.lastIndex = 0;
  for (;;) {
    const match = FIELD.exec(lines);
    if (!match) throw new Error("Malformed comma-separated text");
    const [, quoted, plain, end] = match;
    const field = (quoted ?? plain).replace(/\\([,"])|""/g, (_, letter = '"') => letter);
    records[records.length - 1].push(field);
    if (end === "") return records;
    if (end !== ",") records.push([]);
  }
}
