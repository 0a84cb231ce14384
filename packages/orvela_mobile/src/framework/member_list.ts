import { Emitter } from "./emitter";
import { LatestReadings } from "./reading";
import { type AnyModel, getId, type SetOptions, SyncedModel } from "./synced_model";

/** The members that were affected by a change of the list. */
export interface MemberChanges<M> {
  added: M[];
  removed: M[];
  merged: M[];
}

/** An ordered list of models. It finds members by id and raises their events as its own. */
export class MemberList<M extends AnyModel> extends Emitter implements Iterable<M> {
  /** This array is replaced instead of modified, so that members can be added and removed during a loop. */
  declare protected members: readonly M[];
  /** The members by their `cid` and by their attribute `id`. */
  declare private readonly membersByKey: Map<string, M>;
  declare protected readonly readings: LatestReadings;

  constructor() {
    super();
    this.members = [];
    this.membersByKey = new Map();
    this.readings = new LatestReadings();
  }

  get length(): number {
    return this.members.length;
  }

  [Symbol.iterator](): IterableIterator<M> {
    return this.members[Symbol.iterator]();
  }

  /** Finds a member by a model or record with the same `id`, by an `id`, or by a `cid`. */
  get(key: unknown): M | undefined {
    if (key instanceof SyncedModel) return this.membersByKey.get(key.cid) ?? this.get(getId(key.attributes));
    if (typeof key === "object" && key !== null) return this.get(getId(key));
    return this.membersByKey.get(String(key));
  }

  at(position: number): M | undefined {
    return this.members[position < 0 ? this.length + position : position];
  }

  first(): M | undefined {
    return this.members[0];
  }

  find(test: (member: M) => boolean): M | undefined {
    return this.members.find(test);
  }

  findWhere(values: object): M | undefined {
    const wanted = Object.entries(values);
    return this.members.find((member) => {
      const attributes = member.attributes as Record<string, unknown>;
      return wanted.every(([name, value]) => attributes[name] === value);
    });
  }

  filter(test: (member: M) => boolean): M[] {
    return this.members.filter(test);
  }

  map<T>(use: (member: M, position: number) => T): T[] {
    return this.members.map(use);
  }

  toJSON(): object[] {
    return this.members.map((member) => member.toJSON());
  }

  /** Removes members, given as models or ids. */
  remove(items: unknown, options: SetOptions = {}): M[] {
    const removed = (Array.isArray(items) ? items : [items]).flatMap((item) => this.get(item) ?? []);
    for (const member of removed) this.dismiss(member, options);
    if (removed.length > 0) this.readings.admit("members");
    this.announceUpdate({ added: [], removed, merged: [] }, options);
    return removed;
  }

  /** Called by a member when it emits an event. */
  onMemberEvent(name: string, args: unknown[]) {
    const concernsOtherList = (name === "add" || name === "remove") && args[1] !== this;
    if (concernsOtherList) return;
    if (name === "destroy") this.remove(args[0], args[2] as SetOptions);
    this.trigger(name, ...args);
  }

  /** Called by a member when its `id` changes. */
  onMemberRenamed(member: M, previousId: unknown) {
    this.forget(member, previousId);
    this.index(member);
  }

  /** Adds the member to the index and passes its events on. */
  protected adopt(member: M) {
    this.index(member);
    member.holders.add(this);
  }

  protected release(member: M) {
    this.forget(member, getId(member.attributes));
    this.forget(member, member.cid);
    member.holders.delete(this);
  }

  /** Removes a member and raises "remove" with its former index. */
  protected dismiss(member: M, options: SetOptions) {
    const index = this.members.indexOf(member);
    this.members = this.members.filter((other) => other !== member);
    if (!options.silent) member.trigger("remove", member, this, { ...options, index });
    this.release(member);
  }

  protected announceUpdate(changes: MemberChanges<M>, options: SetOptions) {
    const hasChanged = changes.added.length + changes.removed.length + changes.merged.length > 0;
    if (hasChanged && !options.silent) this.trigger("update", this, { ...options, changes });
  }

  private index(member: M) {
    const id = getId(member.attributes);
    if (id != null) this.membersByKey.set(String(id), member);
    this.membersByKey.set(member.cid, member);
  }

  private forget(member: M, key: unknown) {
    if (this.membersByKey.get(String(key)) === member) this.membersByKey.delete(String(key));
  }
}
