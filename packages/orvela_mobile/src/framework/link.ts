import { isPlainMap } from "./deep_equal";
import { MediaType } from "./media_type";
import type { Rel } from "./rel";

/** A link as the server sends it. */
export interface LinkRecord<Data = object> {
  href?: string;
  /** The HTTP method. If undefined, the caller chooses one. */
  method?: string;
  /** Whether `href` contains `{name}` placeholders. */
  templated?: boolean;
  type?: MediaType;
  /** The embedded resource that the link refers to. */
  data?: Data;
  title?: string;
  polling_path?: string;
}

/** The `_links` of a resource. */
export type LinkMap = { [R in Rel]?: LinkRecord | LinkRecord[] };

/** Embedded data with a "self" link. */
export type LinkedData<Data> = Data & { _links: LinkMap };

export const isLink = (value: unknown): value is LinkRecord =>
  isPlainMap(value) && typeof (value.href ?? "") === "string" && typeof (value.data ?? {}) === "object";

/**
 * Returns the links of a record that have the relation `rel`, without invalid ones. The server may send a list or a
 * single link.
 */
export function listLinks<Data = Record<string, unknown>>(record: unknown, rel: Rel): LinkRecord<Data>[] {
  const links = (record as { _links?: LinkMap } | null | undefined)?._links?.[rel];
  return [links].flat().filter(isLink) as LinkRecord<Data>[];
}

/** The URL of a record, from its "self" link. */
export function getSelfHref(record: unknown): string | undefined {
  return listLinks(record, "self")[0]?.href ?? undefined;
}

/** A link whose embedded data always has a "self" link, by default with the link's own URL. */
export class Link<Data extends object = Record<string, unknown>> implements LinkRecord<Data> {
  declare href?: string;
  declare method: string;
  declare templated?: boolean;
  declare type?: MediaType;
  declare data: LinkedData<Data>;
  declare title?: string;
  declare polling_path?: string;

  constructor(record: LinkRecord<Data>) {
    // Adds a "self" link to the original data, so that a resource created from these data is registered under the
    // link's URL.
    const data = (record.data ?? {}) as LinkedData<Data>;
    if (!isPlainMap(data._links)) data._links = {};
    data._links.self ??= { href: record.href };
    Object.assign(this, record, { href: record.href ?? undefined, method: record.method || "", data });
  }

  getHref(): string | undefined {
    return this.href;
  }

  isTemplated(): boolean {
    return Boolean(this.templated);
  }

  isPostLink(): boolean {
    return this.method === "POST";
  }

  isPutLink(): boolean {
    return this.method === "PUT";
  }

  hasData(): boolean {
    return Boolean(this.data);
  }

  /** The embedded data. If it is a list, `_links` is a property of the list. */
  getData(): LinkedData<Data> {
    return this.data;
  }

  /** Whether the link has this type, or without an argument whether it has any type. */
  hasType(type?: MediaType): boolean {
    return type === undefined ? Boolean(this.type) : this.type === type;
  }

  /** The media type of the members if the link contains an embedded collection. */
  getCollectionItemType(): MediaType | undefined {
    if (this.type !== MediaType.COLLECTION) return undefined;
    return (this.data as { item_type?: MediaType }).item_type;
  }
}
