import type { Pending } from "orvela_mobile/http/client";
import type { Collection } from "./collection";
import { isDeepEqual } from "./deep_equal";
import { Emitter } from "./emitter";
import type { MemberList } from "./member_list";
import { LatestReadings, meetsDoubt } from "./reading";
import { Reflection } from "./reflection";
import { readReply } from "./replies";
import { type SyncMethod, type SyncOptions, synchronise } from "./synchronise";

export interface SetOptions {
  silent?: boolean;
  /** Refuse the change if the resulting attributes aren't valid. */
  validate?: boolean;
  /** Limits the validation to some attributes: their names, a pattern or a function. */
  validateOnly?: unknown;
  parse?: boolean;
  /** The pause before each record is parsed, in milliseconds. Even with 0 the work becomes asynchronous. */
  asyncParseDelay?: number;
  /** Replace nested models and collections by the given ones, instead of updating them with the given data. */
  ignoreNestedObjects?: boolean;
}

export interface ModelOptions extends SetOptions {
  collection?: object;
}

/** The error messages by attribute. Nested objects have their own map. */
export type Errors = { [name: string]: string[] | Errors };

/** Any model, whatever its attributes. */
export type AnyModel = SyncedModel<object>;

export interface ModelClass<M = AnyModel> {
  new (values?: object | null, options?: ModelOptions): M;
}

/** An optimistic update: values that are shown although the server hasn't confirmed them yet. */
export interface Wish<A> {
  /** Adds further values to the update. Must be called before the request is sent. */
  add(values: Partial<A>): void;
  /** Keeps the values and ends the update. Must be called when the server has accepted the change. */
  grant(): void;
  /** Ends the update and shows the server's values again. Must be called when the server has refused the change. */
  uncover(): void;
  /** Whether the server's data already contains the values of this update. */
  hasComeTrue(): boolean;
  /**
   * Treats the server's values, which this update hides, as just received, so that older replies can't overwrite them.
   */
  confirm(): void;
}

let instanceCount = 0;

/** A model whose attributes raise events when they change. It can be fetched from the server, saved and deleted. */
export class SyncedModel<A extends object = Record<string, unknown>> extends Emitter {
  /** Initial values for attributes that the first data don't contain. */
  static defaults?: object | (() => object);

  readonly cid: string;
  readonly attributes: A;
  /** The first collection that contained this model. */
  collection?: Collection<AnyModel>;
  /** All collections that hold this model; they pass its events on. */
  readonly holders = new Set<MemberList<AnyModel>>();
  validationError?: Errors | null;
  private changeCount = 0;
  private readonly readings = new LatestReadings();
  /** The optimistic updates by attribute. `beneath` is the server's value, which is hidden until the update ends. */
  private wishes?: Map<PropertyKey, { wanted: object; beneath: unknown }>;

  constructor(values?: object | null, options: ModelOptions = {}) {
    super();
    instanceCount += 1;
    this.cid = `client-${instanceCount}`;
    this.attributes = {} as A;
    this.collection = options.collection as Collection<AnyModel> | undefined;
    const given = options.parse ? this.parse(values, { ...options, asyncParseDelay: undefined }) : values;
    const defaults = Reflection.evaluate((this.constructor as typeof SyncedModel).defaults);
    // Sets the first values silently, since there are no listeners yet and comparing old and new values takes time.
    this.set({ ...defaults, ...given } as Partial<A>, { ...options, silent: true });
    this.initialize(values, options);
  }

  /**
   * Called by the constructor after the first values were set. Subclasses override this method instead of the
   * constructor.
   */
  initialize(_values?: object | null, _options?: ModelOptions) {}

  get<K extends keyof A>(name: K): A[K] {
    return this.attributes[name];
  }

  /** Returns false if the validation refuses the change. */
  set(values: Partial<A> | null, options?: SetOptions): this | false;
  set<K extends keyof A>(name: K, value: A[K], options?: SetOptions): this | false;
  set(first: Partial<A> | keyof A | null, second?: unknown, third?: SetOptions): this | false {
    if (first === null) return this;
    const isMap = typeof first === "object";
    const values = isMap ? first : ({ [first]: second } as Partial<A>);
    const options = (isMap ? (second as SetOptions) : third) ?? {};
    return this.setAttributes(values, options) && this;
  }

  unset(name: keyof A, options: SetOptions = {}): this {
    if (name in this.attributes && this.readings.admit(name)) {
      const hadValue = this.attributes[name] !== undefined;
      delete this.attributes[name];
      this.changeCount += 1;
      if (hadValue && !options.silent) this.announce([name], options);
    }
    return this;
  }

  /**
   * Starts an optimistic update: shows the values before the server has stored them. Other values that arrive from
   * the server are hidden until the update ends.
   */
  wish(values: Partial<A>): Wish<A> {
    this.wishes ??= new Map();
    const { wishes } = this;
    const wanted: Partial<A> = {};
    const add = (more: Partial<A>) => {
      Object.assign(wanted, more);
      for (const name of Object.keys(more) as (keyof A)[]) {
        const { beneath } = wishes.get(name) ?? { beneath: this.attributes[name] };
        wishes.set(name, { wanted, beneath });
      }
      this.show(more);
    };
    const listCovered = () => [...wishes].filter(([, wish]) => wish.wanted === wanted);
    const readCovered = () =>
      Object.fromEntries(listCovered().map(([name, { beneath }]) => [name, beneath])) as Partial<A>;
    const hasComeTrue = () =>
      listCovered().every(([name, { beneath }]) => isDeepEqual(beneath, wanted[name as keyof A]));
    const confirm = () => {
      this.set(readCovered());
    };
    const uncover = () => {
      const covered = readCovered();
      for (const name of Object.keys(covered)) wishes.delete(name);
      this.show(covered);
      // Counts the end of an optimistic update as a change, since values that the server sent during the update were
      // hidden.
      this.changeCount += 1;
    };
    const grant = () => {
      this.set(wanted);
      uncover();
    };
    add(values);
    return { add, grant, uncover, hasComeTrue, confirm };
  }

  /** A counter that grows with every change of this model or its nested objects. */
  countChanges(): number {
    return this.changeCount;
  }

  toJSON(): object {
    return { ...this.attributes };
  }

  parse(raw: unknown, _options?: SetOptions): Partial<A> {
    return raw as Partial<A>;
  }

  validate(_values: Partial<A>, _options?: SetOptions): Errors | null {
    return null;
  }

  url(): string | undefined {
    return undefined;
  }

  isNew(): boolean {
    return getId(this.attributes) == null;
  }

  /** Sends the requests of `fetch`, `save` and `destroy`. Subclasses can override this method to change all of them. */
  sync(method: SyncMethod, options: SyncOptions<this>): Pending<unknown> {
    const hasBody = method === "POST" || method === "PUT";
    const body = hasBody && options.data === undefined ? { data: JSON.stringify(this) } : {};
    return synchronise(this, method, { contentType: "application/json", ...options, ...body });
  }

  fetch(options: SyncOptions<this> = {}): Pending<unknown> {
    return this.sync("GET", { isReading: true, ...this.applyingReply(options) });
  }

  /**
   * Saves the model with new values. Returns false without sending anything if they aren't valid. If the server
   * refuses them, the old values are restored.
   */
  save(values?: Partial<A> | null, options: SyncOptions<this> = {}): Promise<unknown> | false {
    if (!this.accepts(values ?? {}, { validate: true, ...options })) return false;
    const method = this.isNew() ? "POST" : "PUT";
    const saved = Object.create(this, { attributes: { value: { ...this.attributes, ...values } } });
    const wish = this.wish(options.wait ? {} : (values ?? {}));
    const changes = { data: JSON.stringify(saved), ...this.applyingReply(options, values) };
    const saving = this.sendInTurn(() => this.sync(method, changes));
    saving.then(wish.uncover, wish.uncover);
    return saving;
  }

  destroy(options: SyncOptions<this> = {}): Pending<unknown> | undefined {
    const leave = () => {
      this.stopListening();
      this.trigger("destroy", this, this.collection, options);
    };
    if (!options.wait || this.isNew()) leave();
    if (this.isNew()) return undefined;
    return this.sync("DELETE", {
      ...options,
      success: (_, reply, sent) => {
        if (options.wait) leave();
        options.success?.(this, reply, sent);
      },
    });
  }

  override trigger(name: string, ...args: unknown[]): this {
    super.trigger(name, ...args);
    if (this.holders.size > 0) for (const holder of [...this.holders]) holder.onMemberEvent(name, args);
    return this;
  }

  /** Changes the attributes if they are valid. */
  protected setAttributes(values: Partial<A>, options: SetOptions): boolean {
    if (!this.accepts(values, options)) return false;
    const given = Object.keys(values) as (keyof A)[];
    const news = options.silent ? given : given.filter((name) => this.takeServerValue(name, values[name]));
    this.change(values, news, options);
    return true;
  }

  /**
   * Sends a request of this model. Subclasses override this method to wait until earlier requests have been answered.
   */
  protected sendInTurn(send: () => Pending<unknown>): Promise<unknown> {
    return send();
  }

  /**
   * Stores a value unless a newer one is known. Returns whether the app must show the value now. During an optimistic
   * update, the value stays hidden.
   */
  private takeServerValue(name: keyof A, value: unknown): boolean {
    const wish = this.wishes?.get(name);
    const isSame = isDeepEqual(wish ? wish.beneath : this.attributes[name], value);
    if (!this.readings.admit(name, isSame)) return false;
    if (wish) wish.beneath = value;
    return !wish && !isSame;
  }

  private show(values: Partial<A>) {
    const given = Object.keys(values) as (keyof A)[];
    const others = given.filter((name) => !isDeepEqual(this.attributes[name], values[name]));
    this.change(values, others, {});
  }

  private change(values: Partial<A>, names: (keyof A)[], options: SetOptions) {
    const { attributes } = this;
    const previousId = getId(attributes);
    for (const name of names) attributes[name] = values[name] as A[keyof A];
    this.changeCount += names.length;
    if (getId(attributes) !== previousId) {
      for (const holder of this.holders) holder.onMemberRenamed(this, previousId);
    }
    if (!options.silent) this.announce(names, options);
  }

  private accepts(values: Partial<A>, options: SetOptions): boolean {
    if (!options.validate) return true;
    this.validationError = this.validate({ ...this.attributes, ...values }, options);
    if (this.validationError) this.trigger("invalid", this, this.validationError, options);
    return !this.validationError;
  }

  private announce(names: (keyof A)[], options: SetOptions) {
    for (const name of names) this.trigger(`change:${String(name)}`, this, this.attributes[name], options);
    if (names.length > 0) this.trigger("change", this, options);
  }

  /**
   * Extends the options so that `success` first applies the reply. `waiting` contains the values that were sent, which
   * the reply may omit.
   */
  private applyingReply(options: SyncOptions<this>, waiting?: Partial<A> | null): SyncOptions<this> {
    return {
      parse: true,
      ...options,
      success: (_, reply, sent) => {
        const isInDoubt = meetsDoubt(() => {
          const values = readReply(this, reply, options);
          // Skips the validation, since the values come from the server.
          this.set({ ...waiting, ...values }, { ...options, validate: false });
        });
        options.success?.(this, reply, sent);
        // Fetches the model again if it has changed during the request, since only the server knows which value is
        // newer. Skips this for a custom method, since a GET of the same URL may return something else.
        if (isInDoubt && !options.method) this.fetch({ quiet: true });
      },
    };
  }
}

export function getId(attributes: object): unknown {
  return (attributes as { id?: unknown }).id;
}
