import type { Pending } from "orvela_mobile/http/client";
import { Url } from "orvela_mobile/url";
import type { Collection } from "./collection";
import { Emitter } from "./emitter";
import { getSelfHref, Link, listLinks } from "./link";
import { Rel } from "./rel";
import type { AnyModel } from "./synced_model";

/** What the mixin `resource` needs from a model or collection. */
interface Syncable extends Emitter {
  url(): string | undefined;
  fetch(options?: object): Pending<unknown>;
}

/**
 * The model or collection that represents a URL in the app. Callers that need other methods have to check its class.
 */
export interface LiveResource extends Emitter {
  parse(reply: unknown): unknown;
  set(data: unknown): void;
  fetch(options?: object): Pending<unknown>;
}

/**
 * The type of a mixin's base class. Without `prototype`, classes that use two mixins would lose their type arguments.
 */
// biome-ignore lint/suspicious/noExplicitAny: TypeScript takes no other constructor type for a mixin.
export type AbstractClass<Instance> = (abstract new (...args: any[]) => Instance) & { prototype: Instance };

/**
 * Raises the events of all resources. Each event is raised only once, although lists repeat the events of their
 * members.
 */
export const Events = new Emitter();

/**
 * The handler method of each link relation. Computed once, since a poll may read the links of thousands of resources.
 */
const HANDLERS = (Object.keys(Rel) as Rel[]).map((rel) => [rel, `parseLinks${Rel[rel]}`] as const);

const liveResources = new Map<string, LiveResource>();

/**
 * Finds the live instance of a resource, which is the object that screens show, by the exact `href` of its "self"
 * link.
 */
export const ResourceMap = {
  findByHref(href: string | undefined): LiveResource | undefined {
    return href === undefined ? undefined : liveResources.get(href);
  },

  /** Removes all resources at a log-out, so that the next user doesn't get those of the previous one. */
  clearAll() {
    liveResources.clear();
  },
};

/** Returns the data of a reply, which the server sends either in the field `result` or directly. */
export function unwrapReply(reply: unknown): Record<string, unknown> {
  return (
    (reply as { result?: Record<string, unknown> } | null)?.result || (reply as Record<string, unknown>) || {}
  );
}

/**
 * A mixin that makes a model or collection class a server resource with a URL and links.
 *
 * A subclass reads the links of a relation in the method that `Rel` names, such as `parseLinksChild`. The method is
 * called for each reply with all links of the relation, possibly none, and may return attributes for the resource.
 */
export function resource<Base extends AbstractClass<Syncable>>(Base: Base) {
  abstract class ResourceBase extends Base {
    /** Whether instances of this class are never registered in `ResourceMap`, which finds resources by their URL. */
    static isEphemeral?: boolean;

    /** The URL of the resource, or a template for the URL. */
    declare id?: string;
    /** The original resource, on a copy that `fetchUrlWithResourceClone` has created. */
    declare clonedResource?: this;
    declare private _resourceUrlParams?: Record<string, unknown>;
    declare private _ephemeral?: boolean;

    parseLinksAcknowledge?(links: Link[]): unknown;
    parseLinksCommit?(links: Link[]): unknown;
    parseLinksChild?(links: Link[]): unknown;
    parseLinksChildSchema?(links: Link[]): unknown;
    parseLinksClear?(links: Link[]): unknown;
    parseLinksClearAll?(links: Link[]): unknown;
    parseLinksEdit?(links: Link[]): unknown;
    parseLinksFilter?(links: Link[]): unknown;
    parseLinksFilterEvents?(links: Link[]): unknown;
    parseLinksFilterVideos?(links: Link[]): unknown;
    parseLinksImage?(links: Link[]): unknown;
    parseLinksHistory?(links: Link[]): unknown;
    parseLinksNext?(links: Link[]): unknown;
    parseLinksPrevious?(links: Link[]): unknown;
    parseLinksPage?(links: Link[]): unknown;
    parseLinksTemplate?(links: Link[]): unknown;
    parseLinksParent?(links: Link[]): unknown;
    parseLinksOperation?(links: Link[]): unknown;
    parseLinksAutomate?(links: Link[]): unknown;
    parseLinksDetails?(links: Link[]): unknown;
    parseLinksVideoURL?(links: Link[]): unknown;
    parseLinksStream?(links: Link[]): unknown;
    parseLinksPendingRequest?(links: Link[]): unknown;

    /**
     * Sets the resource's URL and registers the resource in `ResourceMap`, in place of any earlier one with the same
     * URL.
     */
    parseLinksSelf([link]: Link[]): { id?: string } {
      const href = link?.getHref();
      if (href === undefined) return {};
      if (!this.isEphemeral()) liveResources.set(href, this as unknown as LiveResource);
      return { id: this.setUrl(href) };
    }

    /** Converts the links in a reply to attributes. Each type of link has its own `parseLinks…` method. */
    parseLinks(data: unknown): Record<string, unknown> {
      const attributes = {};
      for (const [rel, handler] of HANDLERS) {
        if (!this[handler]) continue;
        const result = this[handler](listLinks(data, rel).map((record) => new Link(record)));
        if (!(result instanceof Emitter)) Object.assign(attributes, result);
      }
      return attributes;
    }

    /** Updates an embedded collection, except if it is already registered and the reply contains only its link. */
    maybeParseChildLinkForCollection(collection: Collection<AnyModel>, link: Link) {
      const data = link.getData();
      const href = link.getHref() || getSelfHref(data) || (data.id as string | undefined);
      if (!ResourceMap.findByHref(href) || Array.isArray(data.items)) {
        collection.set(data, { parse: true });
      }
    }

    override trigger(name: string, ...args: unknown[]): this {
      super.trigger(name, ...args);
      if (args[0] === this) Events.trigger(name, ...args);
      return this;
    }

    hasUrl(): boolean {
      return Boolean(this.getUrl());
    }

    /** Whether the resource has no URL yet. Its first save creates it on the server. */
    isNew(): boolean {
      return !this.hasUrl();
    }

    setUrl(href: string): string {
      this.id = href;
      return href;
    }

    getUrlParams(): Record<string, unknown> | undefined {
      return undefined;
    }

    /** Sets the parameters for a URL that is a template. */
    setUrlParams(params: Record<string, unknown> | undefined) {
      this._resourceUrlParams = params;
    }

    getUrl(): string | undefined {
      if (!this.id || !this._resourceUrlParams) return this.id;
      return Url.expandTemplate(this.id, this._resourceUrlParams);
    }

    override url(): string | undefined {
      return this.getUrl();
    }

    /** Keeps this instance out of `ResourceMap`. Used for temporary instances that only make a request. */
    setAsEphemeral() {
      this._ephemeral = true;
    }

    isEphemeral(): boolean {
      return Boolean(this._ephemeral || (this.constructor as typeof ResourceBase).isEphemeral);
    }

    /** Fetches another URL with a new instance, whose link handlers can access this one as `clonedResource`. */
    async fetchUrlWithResourceClone(url: string, options?: object): Promise<this> {
      const clone = new (this.constructor as new () => this)();
      clone.setUrl(url);
      clone.setAsEphemeral();
      clone.clonedResource = this;
      await clone.fetch(options);
      return clone;
    }
  }
  return ResourceBase;
}

export type Resource = InstanceType<ReturnType<typeof resource>>;
