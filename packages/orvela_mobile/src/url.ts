/**
 * Functions for URLs as strings. The server also sends relative URLs and templates, which the browser's `URL` doesn't
 * accept.
 */

type Params = Record<string, unknown>;

interface UrlParts {
  scheme: string;
  authority: string;
  path: string;
  query: string[];
  fragment: string;
}

const PARTS = /^(?:([^:/?#]+):\/\/)?([^/?#]*)([^?#]*)(?:\?([^#]*))?(?:#(.*))?$/s;

function split(url: string): UrlParts {
  const [, scheme = "", authority = "", path = "", query = "", fragment = ""] = PARTS.exec(url) ?? [];
  return { scheme, authority, path, query: query.split("&").filter(Boolean), fragment };
}

function join({ scheme, authority, path, query, fragment }: UrlParts): string {
  return [
    scheme && `${scheme}://`,
    authority,
    path,
    query.length > 0 && `?${query.join("&")}`,
    fragment && `#${fragment}`,
  ]
    .filter(Boolean)
    .join("");
}

/** The scheme, host and port of a URL. */
function getHostAddress(url: string): string {
  const { scheme, authority } = split(url);
  return scheme ? `${scheme}://${authority}` : authority;
}

/** Returns the file name at the end of a URL, or the whole URL if its path doesn't end with a file name. */
function getFilename(url: string): string {
  const segment = split(url).path.split("/").at(-1);
  return segment?.includes(".") ? segment : url;
}

function withAdditionalPath(url: string, path: string): string {
  const parts = split(url);
  return join({ ...parts, path: `${parts.path.replace(/\/$/, "")}/${path.replace(/^\//, "")}` });
}

/** Adds or replaces query parameters. The values aren't encoded. */
function withAdditionalParams(url: string, params: Params): string {
  const parts = split(url);
  const query = [...parts.query];
  for (const [name, value] of Object.entries(params)) {
    const position = query.findIndex((pair) => pair.split("=")[0] === name);
    query.splice(position < 0 ? query.length : position, 1, `${name}=${value}`);
  }
  return join({ ...parts, query });
}

function withoutParams(url: string): string {
  return join({ ...split(url), query: [] });
}

/** Returns the number at the end of a URL, which identifies a resource, or NaN if there is none. */
function getNumber(url: string): number {
  return Number.parseInt(withoutParams(url).match(/\d+$/)?.[0] ?? "", 10);
}

/**
 * Replaces each `{name}` in a URL template by the encoded value from `params`, or by nothing if the value is missing.
 */
function expandTemplate(template: string, params: Params): string {
  const filled = Object.entries(params).reduce(
    (text, [name, value]) => text.replace(`{${name}}`, encode(String(value))),
    String(template),
  );
  return filled.replace(/\{[^}]*\}/g, "");
}

/**
 * Encodes a string for a URL. Replaces lone surrogates, such as half of an emoji that a length limit has cut, since
 * `encodeURIComponent` throws an error for them.
 */
function encode(text: string): string {
  return encodeURIComponent(text.replace(/[\ud800-\udfff]/gu, "\ufffd"));
}

export const Url = {
  getHostAddress,
  getFilename,
  withAdditionalPath,
  withAdditionalParams,
  withoutParams,
  getNumber,
  expandTemplate,
};
