import type { RequestOptions } from "./request";

/** A predefined answer, which replaces a request to the server. */
export interface CannedAnswer {
  /** The complete URL as the caller passes it, or a pattern for a part of that URL. */
  url: RegExp | string;
  /** The HTTP method. If undefined, the answer is used for all methods. */
  method?: string;
  /** Names for the groups of the pattern in `url`, in the same order. */
  captures?: string[];
  reply: string | ((request: CannedRequest) => string);
}

export interface CannedRequest {
  url: string;
  data: unknown;
  captures: Record<string, string>;
}

/** Returns a function that creates the first matching answer, or undefined if there is none. */
export function findAnswer(
  answers: Iterable<CannedAnswer>,
  { url = "", method = "GET", data }: RequestOptions,
): (() => string) | undefined {
  for (const answer of answers) {
    if (answer.method && answer.method.toUpperCase() !== method.toUpperCase()) continue;
    const groups =
      typeof answer.url === "string" ? answer.url === url && [] : url.match(answer.url)?.slice(1);
    if (!groups) continue;
    const { reply, captures = [] } = answer;
    if (typeof reply === "string") return () => reply;
    return () =>
      reply({ url, data, captures: Object.fromEntries(captures.map((name, i) => [name, groups[i]])) });
  }
  return undefined;
}
