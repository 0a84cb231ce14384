import { sleep } from "ov-components/utils/sleep";
import { type AsyncOptions, Collection, type CollectionClass } from "./collection";
import type { Emitter } from "./emitter";
import { Reflection } from "./reflection";
import {
  type AnyModel,
  type Errors,
  type ModelClass,
  type ModelOptions,
  type SetOptions,
  SyncedModel,
} from "./synced_model";
import { type Check, type Rule, type Rules, validateAttributes } from "./validatable";

interface Bubbling {
  /** The events of the nested object that this model raises too: "all", or names separated by blanks. */
  bubbleEvents?: string;
}

type Declared<T> = Record<string, T> | (() => Record<string, T>);
type NestedModel = ModelClass | ({ model: ModelClass } & Bubbling);
type NestedCollection = { collection?: CollectionClass; model?: ModelClass } & Bubbling;

/**
 * A model with nested models and collections, which are created once and then updated. Subclasses must use `declare`
 * for their fields: an initial value would overwrite what the first parse has set.
 */
export class Model<A extends object = Record<string, unknown>> extends SyncedModel<A> {
  static nestedModels?: Declared<NestedModel>;
  static nestedCollections?: Declared<NestedCollection>;
  static validations?: Declared<Rule | Check>;

  /** Validation rules from the server, which replace those of the class. */
  declare validations?: Rules;
  declare private _validatedAttributes?: ReadonlySet<string>;
  declare _nestedModels?: Record<string, AnyModel>;
  declare _nestedCollections?: Record<string, Collection<AnyModel>>;

  constructor(values?: object | null, options?: ModelOptions) {
    super(values, options);
    this._initNestedObjects();
  }

  /** Converts a reply to attributes with `onParse`. With `asyncParseDelay`, the reply is parsed after that pause. */
  override parse(raw: unknown, options: SetOptions & AsyncOptions): Promise<Partial<A>>;
  override parse(raw: unknown, options?: SetOptions): Partial<A>;
  override parse(raw: unknown, options: SetOptions = {}): Partial<A> | Promise<Partial<A>> {
    this._initNestedObjects();
    if (options.asyncParseDelay === undefined) return this.onParse(raw, options);
    return sleep(options.asyncParseDelay).then(() => this.onParse(raw, options));
  }

  /** Converts a reply to attributes. Subclasses override this method for other reply formats. */
  onParse(raw: unknown, _options: SetOptions): Partial<A> {
    return raw as Partial<A>;
  }

  override toJSON(): object {
    const nested = Object.entries({ ...this._nestedModels, ...this._nestedCollections });
    return { ...super.toJSON(), ...Object.fromEntries(nested.map(([name, each]) => [name, each.toJSON()])) };
  }

  /**
   * Validates the attributes, including those of nested objects. Raises "validated" and, if all are valid, also
   * "valid".
   */
  override validate(values: Partial<A>, options: SetOptions = {}): Errors | null {
    const rules =
      this.validations ?? Reflection.evaluate((this.constructor as typeof Model).validations, this);
    const { errors, validated } = validateAttributes(this, rules ?? {}, values, options.validateOnly);
    this._validatedAttributes = validated;
    const all: Errors = { ...errors, ...this.validateNestedObjects(values, options) };
    const result = Object.keys(all).length > 0 ? all : null;
    this.trigger("validated", this, result, options);
    if (!result) this.trigger("valid", this);
    return result;
  }

  override countChanges(): number {
    const nested: Emitter[] = Object.values({ ...this._nestedModels, ...this._nestedCollections });
    return nested.reduce((count, { eventCount = 0 }) => count + eventCount, super.countChanges());
  }

  /** Whether the latest validation included the attribute. */
  wasAttributeValidated(name: string): boolean {
    return Boolean(this._validatedAttributes?.has(name));
  }

  protected override setAttributes(values: Partial<A>, options: SetOptions): boolean {
    return super.setAttributes(
      options.ignoreNestedObjects ? values : this.feedNestedObjects(values),
      options,
    );
  }

  /**
   * Updates the nested objects with their values. Returns a copy of `values`, since the original may belong to a
   * stored reply.
   */
  private feedNestedObjects(values: Partial<A>): Partial<A> {
    const fed: Record<string, unknown> = { ...values };
    for (const [name, model] of Object.entries(this._nestedModels ?? {})) {
      if (!(name in fed)) continue;
      model.set(model.parse(fed[name]));
      fed[name] = model;
    }
    for (const [name, collection] of Object.entries(this._nestedCollections ?? {})) {
      if (!(name in fed)) continue;
      collection.set(collection.parse(fed[name]));
      fed[name] = collection;
    }
    return fed as Partial<A>;
  }

  private validateNestedObjects(values: Partial<A>, options: SetOptions): Errors {
    const errors: Errors = {};
    const collect = (name: string, model: AnyModel, attributes: object) => {
      const found = model.validate(attributes, options);
      if (found) errors[name] = found;
    };
    const given = values as Record<string, unknown>;
    for (const [name, model] of Object.entries(this._nestedModels ?? {})) {
      if (!(name in given)) continue;
      const value = given[name];
      collect(name, model, value instanceof SyncedModel ? value.attributes : (value as object));
    }
    for (const name of Object.keys(this._nestedCollections ?? {})) {
      const members = given[name];
      if (!(members instanceof Collection)) continue;
      for (const [position, member] of [...members].entries()) {
        collect(`${name}[${position}]`, member, member.attributes);
      }
    }
    return errors;
  }

  private _initNestedObjects() {
    if (this._nestedCollections) return;
    const { nestedModels, nestedCollections } = this.constructor as typeof Model;
    this._nestedModels = {};
    this._nestedCollections = {};
    for (const [name, declared] of Object.entries(Reflection.evaluate(nestedModels) ?? {})) {
      const { model: NestedModel, bubbleEvents } = "model" in declared ? declared : { model: declared };
      if (!NestedModel) throw new Error(`Nested model '${name}' needs a model class`);
      this._nestedModels[name] = this.bubble(new NestedModel(), bubbleEvents);
    }
    for (const [name, declared] of Object.entries(Reflection.evaluate(nestedCollections) ?? {})) {
      const { collection: NestedCollection = Collection, model, bubbleEvents } = declared;
      this._nestedCollections[name] = this.bubble(
        new NestedCollection(null, { model: model as never }),
        bubbleEvents,
      );
    }
    const nested = { ...this._nestedModels, ...this._nestedCollections };
    super.setAttributes(nested as Partial<A>, { silent: true });
  }

  /** Raises the given events of a nested object again, with this model as their source. */
  private bubble<E extends Emitter>(nested: E, names?: string): E {
    if (!names) return nested;
    const bubbling = new Set(names.split(" "));
    this.listenTo(nested, "all", (name: string, _source: unknown, ...args: unknown[]) => {
      if (names === "all" || bubbling.has(name)) this.trigger(name, this, ...args);
    });
    return nested;
  }
}
