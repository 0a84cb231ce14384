/**
 * Functions that create the links of records. The links contain only paths, to which the server adds its address when
 * it sends the record.
 */

export interface LinkRecord {
  href?: string;
  method?: string;
  templated?: boolean;
  type?: string;
  title?: string;
  data?: unknown;
}

export type Links = Record<string, LinkRecord | LinkRecord[]>;

const mediaType = (kind: string) => `application/vnd.orvela.${kind}+json`;

export const resourceLink = (kind: string, href: string, data?: unknown): LinkRecord => ({
  href,
  type: mediaType(kind),
  data,
});

/** Creates a link to a collection. The link also contains the collection's data. */
export const collectionLink = (
  kind: string,
  href: string,
  items: unknown[],
  links: Links = {},
): LinkRecord => ({
  href,
  type: mediaType("collection"),
  data: { item_type: mediaType(kind), items, _links: { self: { href }, ...links } },
});

/** A page of a long list, with links to the other pages. */
export function pageOf(kind: string, href: string, all: unknown[], page: number, size = 20) {
  const page_count = Math.max(1, Math.ceil(all.length / size));
  const separator = href.includes("?") ? "&" : "?";
  const at = (number: number) => ({ href: `${href}${separator}page=${number}` });
  const links: Links = {
    self: { href },
    page: {
      href: `${href}${separator}page={page}`,
      templated: true,
      data: { page_count, current_page: page },
    },
  };
  if (page < page_count) links.next = at(page + 1);
  if (page > 1) links.previous = at(page - 1);
  return { item_type: mediaType(kind), items: all.slice((page - 1) * size, page * size), _links: links };
}

/** Merges the links of several areas. Links with the same relation become a list. */
export function mergeLinks(all: Links[]): Links {
  const merged: Links = {};
  for (const [relation, links] of all.flatMap((each) => Object.entries(each))) {
    merged[relation] = merged[relation] ? [merged[relation], links].flat() : links;
  }
  return merged;
}
