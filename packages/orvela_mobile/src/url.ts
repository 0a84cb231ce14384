/** Addresses as text. The server also sends relative ones and templates, which the platform's `URL` refuses. */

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

/** Scheme, host and port. */
function getHostAddress(url: string): string {
  const { scheme, authority } = split(url);
  return scheme ? `${scheme}://${authority}` : authority;
}

/** The last segment when it has an extension, else the whole address. */
function getFilename(url: string): string {
  const segment = split(url).path.split("/").at(-1);
  return segment?.includes(".") ? segment : url;
}

function withAdditionalPath(url: string, path: string): string {
  const parts = split(url);
  return join({ ...parts, path: `${parts.path.replace(/\/$/, "")}/${path.replace(/^\//, "")}` });
}

/** Values go in as they stand, nothing is encoded. */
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

/** The number at the end of an address, by which the server tells resources of one kind apart; else NaN. */
function getNumber(url: string): number {
  return Number.parseInt(withoutParams(url).match(/\d+$/)?.[0] ?? "", 10);
}

/** Fills each `{name}` with its encoded value; a name without a value disappears. */
function expandTemplate(template: string, params: Params): string {
  const filled = Object.entries(params).reduce(
    (text, [name, value]) => text.replace(`{${name}}`, encode(String(value))),
    String(template),
  );
  return filled.replace(/\{[^}]*\}/g, "");
}

/** Half an emoji, as a length limit leaves it, has no encoding. */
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
