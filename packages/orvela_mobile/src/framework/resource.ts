import type { Pending } from "orvela_mobile/http/client";
import { Url } from "orvela_mobile/url";
import type { Collection } from "./collection";
import { Emitter } from "./emitter";
import { getSelfHref, Link, listLinks } from "./link";
import type { AnyModel } from "./plain_model";
import { Rel } from "./rel";

/** What a model or collection brings along to become a resource. */
interface Syncable extends Emitter {
  url(): string | undefined;
  fetch(options?: object): Pending<unknown>;
}

/** A model or a collection; callers that need more than new data for it test its class. */
export interface LiveResource extends Emitter {
  parse(reply: unknown): unknown;
  set(data: unknown): void;
  fetch(options?: object): Pending<unknown>;
}

/**
 * What a mixin builds on. `prototype` keeps TypeScript from taking the class for a plain function type, which
 * would cost the classes that stand on two mixins their type arguments.
 */
// biome-ignore lint/suspicious/noExplicitAny: TypeScript takes no other constructor type for a mixin.
export type AbstractClass<Instance> = (abstract new (...args: any[]) => Instance) & { prototype: Instance };

/** Every resource's own events, for whoever follows them all. Members' events come from the members. */
export const Events = new Emitter();

/** Put together once: a poll of a large building reads the links of thousands of resources. */
const HANDLERS = (Object.keys(Rel) as Rel[]).map((rel) => [rel, `parseLinks${Rel[rel]}`] as const);

const liveResources = new Map<string, LiveResource>();

/** The one live instance of each resource, by the exact href of its "self" link. */
export const ResourceMap = {
  findByHref(href: string | undefined): LiveResource | undefined {
    return href === undefined ? undefined : liveResources.get(href);
  },

  /** For the log-out: the next user shall not meet this one's home. */
  clearAll() {
    liveResources.clear();
  },
};

/** The resource's own data: what the server wrapped, or a reply that comes without an envelope. */
export function unwrapReply(reply: unknown): Record<string, unknown> {
  return (
    (reply as { result?: Record<string, unknown> } | null)?.result || (reply as Record<string, unknown>) || {}
  );
}

/**
 * Makes a model or collection class a server resource, which has an address and understands links.
 *
 * A subclass reads the links of a relation in the method that `Rel` names for it, declared below. It gets
 * every link of the relation at each reply, an empty list when there is none, and returns the attributes
 * that they give the resource, if any.
 */
export function resource<Base extends AbstractClass<Syncable>>(Base: Base) {
  abstract class ResourceBase extends Base {
    /** Instances of the class never become the live instance of their address. */
    static isEphemeral?: boolean;

    /** The resource's own href, or the template of it. */
    declare id?: string;
    /** On a copy made by `fetchUrlWithResourceClone`: the resource it was made for. */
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

    /** Identity and registration: the instance that parsed its "self" link last is the live one. */
    parseLinksSelf([link]: Link[]): { id?: string } {
      const href = link?.getHref();
      if (href === undefined) return {};
      if (!this.isEphemeral()) liveResources.set(href, this as unknown as LiveResource);
      return { id: this.setUrl(href) };
    }

    /** Hands the links of a reply to their handlers and gathers the attributes that they return. */
    parseLinks(data: unknown): Record<string, unknown> {
      const attributes = {};
      for (const [rel, handler] of HANDLERS) {
        if (!this[handler]) continue;
        const result = this[handler](listLinks(data, rel).map((record) => new Link(record)));
        if (!(result instanceof Emitter)) Object.assign(attributes, result);
      }
      return attributes;
    }

    /** Sets an embedded collection, unless a registered one comes without its members. */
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

    /** A resource without an address of its own is created by its first save. */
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

    /** From now on the address is a template, filled with these. */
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

    /** For throw-away instances, which only carry a request. */
    setAsEphemeral() {
      this._ephemeral = true;
    }

    isEphemeral(): boolean {
      return Boolean(this._ephemeral || (this.constructor as typeof ResourceBase).isEphemeral);
    }

    /** Reads another address into a new instance, whose link handlers find this one as `clonedResource`. */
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
