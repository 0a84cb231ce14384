import type { RequestOptions } from "./request";

/** An answer that the app gives itself, in place of a server. */
export interface CannedAnswer {
  /** A pattern found anywhere in the address, or the whole address; both as the caller wrote it. */
  url: RegExp | string;
  /** Any, when absent. */
  method?: string;
  /** Names for the groups of the pattern. */
  captures?: string[];
  reply: string | ((request: CannedRequest) => string);
}

export interface CannedRequest {
  url: string;
  data: unknown;
  captures: Record<string, string>;
}

/** The first answer that fits, ready to be given; nothing when none does. */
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
