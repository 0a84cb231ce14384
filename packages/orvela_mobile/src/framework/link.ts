import { isPlainMap } from "./deep_equal";
import { MediaType } from "./media_type";
import type { Rel } from "./rel";

/** One link as the server sends it. */
export interface LinkRecord<Data = object> {
  href?: string;
  /** Absent when whoever follows the link may choose. */
  method?: string;
  /** `href` holds `{name}` placeholders. */
  templated?: boolean;
  type?: MediaType;
  /** What the link points to, sent along. */
  data?: Data;
  title?: string;
  polling_path?: string;
}

/** The `_links` of a resource. */
export type LinkMap = { [R in Rel]?: LinkRecord | LinkRecord[] };

/** Embedded data, which always knows its own address. */
export type LinkedData<Data> = Data & { _links: LinkMap };

export const isLink = (value: unknown): value is LinkRecord =>
  isPlainMap(value) && typeof (value.href ?? "") === "string" && typeof (value.data ?? {}) === "object";

/** A record's links of one relation, which may come as a single one or with something else among them. */
export function listLinks<Data = Record<string, unknown>>(record: unknown, rel: Rel): LinkRecord<Data>[] {
  const links = (record as { _links?: LinkMap } | null | undefined)?._links?.[rel];
  return [links].flat().filter(isLink) as LinkRecord<Data>[];
}

/** A record's own address. */
export function getSelfHref(record: unknown): string | undefined {
  return listLinks(record, "self")[0]?.href ?? undefined;
}

/** A link with its embedded data completed: data without a "self" link takes the link's own address. */
export class Link<Data extends object = Record<string, unknown>> implements LinkRecord<Data> {
  declare href?: string;
  declare method: string;
  declare templated?: boolean;
  declare type?: MediaType;
  declare data: LinkedData<Data>;
  declare title?: string;
  declare polling_path?: string;

  constructor(record: LinkRecord<Data>) {
    // Completed in place, so that the resource made from this data later registers under the address.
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

  /** A list carries its `_links` as a member of its own. */
  getData(): LinkedData<Data> {
    return this.data;
  }

  /** Without a type: whether the link has any. */
  hasType(type?: MediaType): boolean {
    return type === undefined ? Boolean(this.type) : this.type === type;
  }

  /** The kind of the members, when the link leads to an embedded collection. */
  getCollectionItemType(): MediaType | undefined {
    if (this.type !== MediaType.COLLECTION) return undefined;
    return (this.data as { item_type?: MediaType }).item_type;
  }
}
