import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import type { Pending } from "orvela_mobile/http/client";
import { sleep } from "ov-components/utils/sleep";
import { isDeepEqual } from "./deep_equal";
import { MemberList } from "./member_list";
import { captureReading, readEmbedded } from "./reading";
import { Reflection } from "./reflection";
import { type AnyModel, type ModelClass, type SetOptions, SyncedModel } from "./synced_model";
import { type SyncOptions, synchronise } from "./synchronise";

export interface MemberOptions extends SetOptions {
  /** Add a member for each received item that the collection doesn't contain yet. */
  add?: boolean;
  /** Remove the members that are missing in the received items. */
  remove?: boolean;
  /** Update existing members with the attributes of the received items. */
  merge?: boolean;
  /** The position of new members. Negative values count from the end. */
  at?: number;
}

export interface AsyncOptions extends SetOptions {
  asyncParseDelay: number;
}

/** Any collection class, whatever the type of its members. */
export interface CollectionClass {
  new (members?: unknown[] | null, options?: { model?: never }): Collection<AnyModel>;
}

/**
 * What `set` returns: a member for a single item, or a list of members for several items. For an item that wasn't
 * added, it is false instead of a member.
 */
type Taken<M> = (M | false)[] | M | false | undefined;

/** An ordered list of models, which can be updated from server replies. */
export class Collection<M extends AnyModel = SyncedModel> extends MemberList<M> {
  static readonly Sort = { ASC: "ASC", DESC: "DESC" } as const;
  /** The class of the members. */
  static model: ModelClass = SyncedModel;

  declare readonly model: ModelClass<M>;
  declare private sortAttribute?: string;
  declare private sortDirection: string;

  constructor(members?: unknown[] | null, options: { model?: ModelClass } = {}) {
    super();
    this.sortDirection = Collection.Sort.ASC;
    this.model = (options.model ?? (this.constructor as typeof Collection).model) as ModelClass<M>;
    this.initialize();
    if (members) this.reset(members, { silent: true });
  }

  /** Called by the constructor before the first members are added. Subclasses can override this method. */
  initialize() {}

  url(): string | undefined {
    return undefined;
  }

  /**
   * Updates the list so that its members correspond to the items. With `asyncParseDelay` the items are parsed one at
   * a time, and not during a page transition; the list is only changed at the end.
   */
  set(items: unknown, options: MemberOptions & AsyncOptions): Promise<Taken<M>>;
  set(items: unknown, options?: MemberOptions): Taken<M>;
  set(items: unknown, options: MemberOptions = {}): Taken<M> | Promise<Taken<M>> {
    if (options.asyncParseDelay !== undefined) {
      return this.setAsync(items, options as MemberOptions & AsyncOptions);
    }
    if (items == null) return undefined;
    return readEmbedded(() => {
      const given = needsParse(items, options) ? this.parse(listGiven(items), options) : items;
      return this.applyItems(given, options);
    });
  }

  async setAsync(items: unknown, options: MemberOptions & AsyncOptions): Promise<Taken<M>> {
    const goOn = readEmbedded(captureReading);
    await getTransitionPromise();
    if (items == null) return undefined;
    // Wraps the promise in an object, since `goOn` refuses functions that return a promise. Most of them would forget
    // which reply they apply, but `_parseModelsAsync` remembers it.
    const start = () => ({ parsed: this._parseModelsAsync(listGiven(items), options) });
    const given = needsParse(items, options) ? await goOn(start).parsed : items;
    await getTransitionPromise();
    return goOn(() => this.applyItems(given, { ...options, asyncParseDelay: undefined }, true));
  }

  add(items: unknown, options?: MemberOptions): Taken<M> {
    return this.set(items, { merge: false, ...options, add: true, remove: false });
  }

  /** Replaces all members and raises a single "reset" event. */
  reset(items?: unknown, options: SetOptions = {}): M[] {
    for (const member of this.members) this.release(member);
    this.members = [];
    this.set(items ?? [], { ...options, silent: true });
    if (!options.silent) this.trigger("reset", this, options);
    return [...this.members];
  }

  fetch(options: SyncOptions<this> = {}): Pending<unknown> {
    const settings = { parse: true, ...options };
    return synchronise(this, "GET", {
      ...settings,
      success: (_, reply, sent) => {
        this.checkReply(reply);
        if (options.reset) this.reset(reply, settings);
        else this.set(reply, settings);
        options.success?.(this, reply, sent);
      },
    });
  }

  /**
   * Subclasses can override this method to validate a reply. It must throw an `UnreadableReply` if the reply is
   * invalid.
   */
  protected checkReply(_reply: unknown) {}

  /** Subclasses whose replies have a different format must override both `parse` and `_parseModelsAsync`. */
  parse(raw: unknown, _options?: SetOptions): unknown {
    return Array.isArray(raw) ? raw.flatMap((item) => this.readMember(item)) : raw;
  }

  async _parseModelsAsync(raw: unknown, { asyncParseDelay }: AsyncOptions): Promise<unknown> {
    this._warnIfSubclassInvalid();
    if (!Array.isArray(raw)) return raw;
    const goOn = captureReading();
    const members: M[] = [];
    for (const item of raw) {
      await sleep(asyncParseDelay);
      members.push(...goOn(() => this.readMember(item)));
    }
    return members;
  }

  _warnIfSubclassInvalid() {
    const own = Object.getOwnPropertyNames(this.constructor.prototype);
    const [present, missing] = own.includes("parse")
      ? ["parse", "_parseModelsAsync"]
      : ["_parseModelsAsync", "parse"];
    if (!own.includes(present) || own.includes(missing)) return;
    console.error(`Subclass ${Reflection.getClassName(this)} implements ${present} but not ${missing}`);
  }

  /** Sets the attribute by which the list is sorted from now on. Without `direction`, the current direction is kept. */
  setSortAttribute(name: string, direction?: string) {
    this.sortAttribute = name;
    if (direction) this.sortDirection = direction.toUpperCase();
  }

  sort(options: SetOptions = {}): this {
    this.members = this.sortBy((member) => this.getSortValue(member));
    if (!options.silent) this.trigger("sort", this, options);
    return this;
  }

  /**
   * Returns the members sorted by a value. The sort is stable in both directions, and undefined counts as the
   * greatest value.
   */
  sortBy(getValue: (member: M) => unknown): M[] {
    const sign = this.sortDirection === Collection.Sort.ASC ? 1 : -1;
    return this.members
      .map((member) => ({ member, value: getValue(member) }))
      .sort((left, right) => sign * compare(left.value, right.value))
      .map(({ member }) => member);
  }

  private getSortValue({ attributes }: M): unknown {
    return this.sortAttribute && (attributes as Record<string, unknown>)[this.sortAttribute];
  }

  /** Parses an item of a reply. Subclasses can return an empty list to leave the item out. */
  protected readMember(item: unknown): M[] {
    return [this.parseMember(item)];
  }

  protected parseMember(item: unknown): M {
    return item instanceof SyncedModel
      ? (item as AnyModel as M)
      : new this.model(item as object, { parse: true });
  }

  private applyItems(items: unknown, options: MemberOptions, isAsync = false): Taken<M> {
    const settings = { add: true, remove: true, merge: true, ...options };
    const input = listGiven(items) ?? [];
    const taken: (M | false)[] = [];
    const admitted: M[] = [];
    const merged = new Set<M>();
    let isComplete = false;
    try {
      for (const item of Array.isArray(input) ? [...input] : [input]) {
        const existing = this.get(item);
        if (existing && settings.merge && item !== existing) {
          this.merge(existing, item, settings);
          merged.add(existing);
        }
        const member = existing ?? (settings.add && this.admit(item, settings));
        if (member && !existing) admitted.push(member);
        taken.push(member);
      }
      isComplete = true;
    } finally {
      if (!isComplete) for (const member of admitted) this.release(member);
    }
    this.arrange(new Set(taken.filter((member) => member !== false)), [...merged], settings, isAsync);
    return Array.isArray(input) ? taken : taken[0];
  }

  private merge(member: M, item: unknown, settings: MemberOptions) {
    const raw = item instanceof SyncedModel ? item.attributes : item;
    member.set((settings.parse ? member.parse(raw, settings) : raw) as object, settings);
  }

  /**
   * Returns a new member for an item, or false if the item isn't valid. `arrange` adds the member to the list later.
   */
  private admit(item: unknown, settings: MemberOptions): M | false {
    const isModel = item instanceof SyncedModel;
    const member = isModel
      ? (item as AnyModel as M)
      : new this.model(item as object, { ...settings, collection: this });
    if (!isModel && member.validationError) {
      this.trigger("invalid", this, member.validationError, settings);
      return false;
    }
    member.collection ??= this;
    this.adopt(member);
    return member;
  }

  /** Adds the wanted members to the list, removes the others if `settings.remove` is true, and raises the events. */
  private arrange(wanted: ReadonlySet<M>, merged: M[], settings: MemberOptions, isAsync: boolean) {
    const present = new Set(this.members);
    const added = [...wanted].filter((member) => !present.has(member));
    const removed = settings.remove ? this.members.filter((member) => !wanted.has(member)) : [];
    const isSame = added.length + removed.length === 0;
    if (!this.readings.admit("members", isSame)) {
      for (const member of added) this.release(member);
      this.announceUpdate({ added: [], removed: [], merged }, settings);
      return;
    }
    for (const member of removed) this.dismiss(member, settings);
    // Registers the new members again, since an event listener may have removed some of them meanwhile.
    for (const member of added) this.adopt(member);

    const previous = this.members;
    const at = settings.at === undefined ? undefined : this.toPosition(settings.at);
    const isSorted = !isAsync && this.sortAttribute !== undefined && at === undefined;
    const isReplaced = settings.add && settings.remove && wanted.size > 0 && !isSorted;
    const end = previous.length;
    this.members = isReplaced
      ? [...wanted]
      : [...previous.slice(0, at ?? end), ...added, ...previous.slice(at ?? end)];
    if (isSorted) this.sort({ silent: true });
    const isReordered = (isSorted || isReplaced) && !isDeepEqual(previous, this.members);

    if (settings.silent) return;
    added.forEach((member, position) => {
      member.trigger(
        "add",
        member,
        this,
        at === undefined ? settings : { ...settings, index: at + position },
      );
    });
    if (isReordered && !isAsync) this.trigger("sort", this, settings);
    this.announceUpdate({ added, removed, merged }, settings);
  }

  private toPosition(at: number): number {
    return Math.max(0, at < 0 ? this.length + 1 + at : Math.min(at, this.length));
  }
}

const listGiven = (items: unknown) => (items instanceof MemberList ? [...items] : items);

const needsParse = (items: unknown, { parse }: SetOptions) => parse && !(items instanceof SyncedModel);

function compare(left: unknown, right: unknown): number {
  if (left === right) return 0;
  if (left === undefined) return 1;
  if (right === undefined) return -1;
  const [a, b] = [left, right] as [number, number];
  return Number(a > b) - Number(a < b);
}
