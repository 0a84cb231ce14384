import { omit } from "es-toolkit";
import { Backstage } from "orvela_mobile/backstage";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { formatServerErrors, type ServerError } from "orvela_mobile/formatServerErrors";
import type { Link, LinkMap } from "orvela_mobile/framework/link";
import { Model } from "orvela_mobile/framework/model";
import { Reading } from "orvela_mobile/framework/reading";
import { checkRecord, checkReply, readReply, takeReply } from "orvela_mobile/framework/replies";
import { Events, resource, unwrapReply } from "orvela_mobile/framework/resource";
import type { SyncMethod, SyncOptions } from "orvela_mobile/framework/synchronise";
import type { Pending } from "orvela_mobile/http/client";
import { type RequestHandle, tolerateFailedRequest } from "orvela_mobile/http/request";
import { createPromiseWithAbort, type PromiseWithAbort } from "orvela_mobile/PromiseWithAbort";
import { Url } from "orvela_mobile/url";
import { getTexts } from "ov-components/Locales/getTexts";
import { base_model as texts } from "ov-components/Locales/sections/orvela_mobile/models/base_model";
import { type Fields, readFields, text } from "./fields";
import { type FollowLinkOptions, followLink } from "./followLink";
import { tellLostChange } from "./lostChange";
import { Outbox } from "./outbox";

/** The maximum number of polls for data that the server is still collecting when it sends a resource. */
const PENDING_REQUEST_PATIENCE = 10;

/**
 * Failed requests whose error was already shown. An action that ends with a failed fetch reports the same request
 * twice.
 */
const reportedFailures = new WeakSet<RequestHandle>();

/**
 * The base class of all server resources. A subclass declares the fields of its record and its nested lists, reads
 * links in the `parseLinks` methods of `resource`, and may convert other reply formats in `onParse`:
 *
 *     const fields = { name: text, area: number };
 *
 *     class Building extends BaseModel<AttributesOf<typeof fields> & { floors: FloorCollection }> {
 *       static override fields = fields;
 *       static override nestedCollections = { floors: { collection: FloorCollection } };
 *       override parseLinksParent([link]: Link[]) {
 *         return { cityHref: link?.getHref() };
 *       }
 *     }
 */
export class BaseModel<Attributes extends object = Record<string, unknown>> extends resource(
  Model,
)<Attributes> {
  /** The fields of the record that the server sends for a resource. Subclasses declare their own fields. */
  static fields: Fields = { name: text };
  /** An emitter that raises the events of all resources, including collections. */
  static readonly Events = Events;

  declare private _outbox?: Outbox;
  declare private _pendingRequestLink?: Link;
  declare private _pendingRequestData?: Promise<object>;

  constructor(...args: ConstructorParameters<typeof Model>) {
    super(...args);
    this.on("error", this._handleServerError);
  }

  /** The queue of changes to this resource that haven't been sent to the server yet. */
  get outbox(): Outbox {
    this._outbox ??= new Outbox();
    return this._outbox;
  }

  override onParse(reply: unknown): Partial<Attributes> {
    const data = this.readFields(unwrapReply(reply));
    return { ...data, ...this.parseLinks(data) } as Partial<Attributes>;
  }

  private readFields(record: object) {
    return readFields(record, (this.constructor as typeof BaseModel).fields) as Partial<Attributes>;
  }

  /** Whether the resource was removed from all lists. Screens may still refer to it. */
  isGone(): boolean {
    return this.collection !== undefined && this.holders.size === 0;
  }

  /** Validates a single attribute. Returns the attribute's errors, or null if there are none. */
  validateAttribute(name: keyof Attributes & string) {
    return this.validate(this.attributes, { validateOnly: name });
  }

  /** Sends a command to the resource. The command's URL is the resource's URL followed by `name`. */
  postCommand(name: string, options: FollowLinkOptions = {}): Promise<unknown> {
    const href = Url.withAdditionalPath(this.url() ?? "", name);
    return followLink(this, { href, method: options.method || "POST" }, options);
  }

  /** Sends a request for the resource. A GET fails if the reply isn't a valid resource. */
  override sync(method: SyncMethod, options: SyncOptions<this>): Pending<unknown> {
    if (method !== "GET" || this.isEphemeral()) return super.sync(method, options);
    return super.sync(method, {
      ...options,
      success: (_, reply, sent) => {
        checkReply(reply);
        options.success?.(this, reply, sent);
      },
    });
  }

  protected override sendInTurn(send: () => Pending<unknown>): Promise<unknown> {
    const saving = this.outbox.send(() => {
      const done = send();
      return { done, answered: Promise.allSettled([done]) };
    });
    const saved = saving.then(({ done }) => done);
    tolerateFailedRequest(saved);
    return saved;
  }

  override url(): string | undefined {
    return this.getUrl() ?? this.collection?.url();
  }

  /**
   * Stores the URL of the resource's details as an attribute, so that a list copies the URL when it updates a member.
   */
  override parseLinksDetails([link]: Link[]): unknown {
    return link && { _detailsLinkHref: link.getHref() };
  }

  hasDetailsLink(): boolean {
    return Boolean(this.getDetailsHref());
  }

  /**
   * Fetches the resource and its details, if there are any. Applies both replies at once, so that no page shows the
   * resource without its details.
   */
  fetchWithDetails(options?: object): PromiseWithAbort<unknown> {
    const detailsHref = this.getDetailsHref();
    const success = (_: unknown, reply: unknown) => checkReply(reply);
    const requests = [createCarrier(this.url()).fetch({ ...options, success })];
    if (detailsHref) requests.push(createCarrier(detailsHref).fetch(options));
    const reading = Promise.all(requests).then(([resourceReply, detailsReply]) => {
      const result = addDetails(unwrapReply(resourceReply), unwrapReply(detailsReply));
      this.takeCarried({ ...(resourceReply as object), result }, requests[requests.length - 1]);
      return { result };
    });
    return createPromiseWithAbort(reading, () => {
      for (const request of requests) request.abort();
    });
  }

  fetchDetails(options?: object): PromiseWithAbort<unknown> {
    const detailsHref = this.getDetailsHref();
    if (!detailsHref) {
      throw new Error("Attempted to fetch details for a resource that had no details link");
    }
    const carrier = createCarrier(detailsHref);
    const request = carrier.fetch(options);
    const reply = request.then((details) => {
      request.request.reading.take(() => this.set(this.readFields(omit(carrier.attributes, ["id"]))));
      return details;
    });
    return createPromiseWithAbort(reply, () => request.abort());
  }

  override parseLinksPendingRequest([link]: Link[]): unknown {
    this._pendingRequestLink = link;
    return undefined;
  }

  hasPendingRequestLink(): boolean {
    return Boolean(this._pendingRequestLink);
  }

  /** Polls for data that the server was still collecting when it sent the resource, and resolves with these data. */
  fetchPendingRequestData(): Promise<object> {
    this._pendingRequestData ??= pollForData(this._pendingRequestLink?.polling_path)
      .then((data) => {
        checkRecord(data);
        return data;
      })
      .finally(() => {
        this._pendingRequestData = undefined;
      });
    return this._pendingRequestData;
  }

  /**
   * Loads the data that the server was still collecting when it sent the resource and the members of its lists. Never
   * rejects, since the next poll tries again.
   */
  async populatePendingRequestsRecursively(): Promise<void> {
    if (this.isEphemeral()) return;
    if (this.hasPendingRequestLink()) {
      const reading = new Reading();
      await this.fetchPendingRequestData().then(
        (data) => reading.take(() => this.set(this.readFields(data))),
        () => {},
      );
    }
    const members = Object.values(this._nestedCollections ?? {}).flatMap((list) => [...list]);
    await Promise.all(
      members.map((member) => member instanceof BaseModel && member.populatePendingRequestsRecursively()),
    );
  }

  /** Extracts the errors from the reply to a failed request. Subclasses can override this method for other formats. */
  onParseError(reply: unknown): ServerError[] {
    let record = (reply ?? {}) as { error?: object; options?: object; errors?: unknown; message?: unknown };
    if (record.error) record = record.error;
    if (record.options) record = record.options;
    const errors = record.errors ? formatServerErrors(record.errors, record) : [];
    // Uses a general message if the errors have an unknown format.
    if (errors.length > 0) return errors;
    return [{ errorMessage: text.read(record.message) || getTexts(texts).unkownError }];
  }

  private _handleServerError(_resource: unknown, request?: RequestHandle) {
    if (!request) {
      console.warn("A resource reported an error without its request");
      return;
    }
    if (request.statusText === "abort" || reportedFailures.has(request)) return;
    reportedFailures.add(request);
    if (request.isChange && request.isLost() && !request.serverErrors) {
      // Tells the user, even while offline, that the change may have reached the server. The user might otherwise
      // repeat the change.
      if (!request.options.quiet) tellLostChange(request);
      return;
    }
    const errors = request.serverErrors ?? (request.options.quiet ? [] : this.readErrors(request));
    if (errors.length > 0) Dispatch("SERVERSIDE_ERROR_OCCURRED", errors.map(pickShownParts));
  }

  private readErrors(request: RequestHandle): ServerError[] {
    if (hasNoAnswer(request)) return [{ errorMessage: getTexts(texts).networkError }];
    return this.onParseError(request.responseJSON);
  }

  /**
   * Updates this resource with a reply that was fetched with temporary resources. If the reply is invalid, the given
   * request counts as failed.
   */
  private takeCarried(reply: object, { request }: Pending<unknown>) {
    try {
      takeReply(request, () => this.set(readReply(this, reply)));
    } catch (failure) {
      if (failure === request) this._handleServerError(this, request);
      throw failure;
    }
  }

  private getDetailsHref(): string | undefined {
    return (this.attributes as { _detailsLinkHref?: string })._detailsLinkHref;
  }
}

/** Whether the server couldn't be reached. Excludes timeouts, which have their own message. */
const hasNoAnswer = (request: RequestHandle) => request.isLost() && request.statusText !== "timeout";

/**
 * Merges a resource's details into its record. Keeps the record's "self" link, since the details may have another
 * URL.
 */
function addDetails(record: Record<string, unknown>, details: Record<string, unknown>): object {
  const [own, added] = [record, details].map(({ _links }) => _links as LinkMap | undefined);
  return { ...record, ...omit(details, ["id"]), _links: { ...(added ?? own), self: own?.self } };
}

/**
 * Creates a temporary resource for a single request. The resource isn't registered, so `ResourceMap` never finds it
 * by its URL.
 */
export function createCarrier(href: string | undefined): BaseModel {
  const carrier = new BaseModel();
  if (href) carrier.setUrl(href);
  carrier.setAsEphemeral();
  return carrier;
}

function pollForData(pollingPath: string | undefined): Promise<object> {
  if (!pollingPath) return Promise.resolve({});
  return new Promise((resolve, reject) => {
    new Backstage(pollingPath, {
      maxRequestsCount: PENDING_REQUEST_PATIENCE,
      success: ({ options }) => resolve(options ?? {}),
      error: (errors) => {
        const messages = errors.map(({ errorMessage }) => errorMessage).join(", ");
        reject(new Error(`fetchPendingRequestData failed: ${messages}`));
      },
    }).startPolling();
  });
}

function pickShownParts({ errorMessage, attribute }: ServerError): ServerError {
  return attribute ? { errorMessage, attribute } : { errorMessage };
}
