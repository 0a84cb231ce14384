import { omit, omitBy } from "es-toolkit";
import { Formatter } from "orvela_mobile/formatter";
import type { Collection } from "orvela_mobile/framework/collection";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import type { Emitter } from "orvela_mobile/framework/emitter";
import type { Link } from "orvela_mobile/framework/link";
import type { ModelClass, SetOptions } from "orvela_mobile/framework/synced_model";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import type { Rule } from "orvela_mobile/framework/validatable";
import type { Pending } from "orvela_mobile/http/client";
import { BaseModel } from "./base_model";
import { flag, list, number, readFields, record, text } from "./fields";
import { getBackstagePollingPath } from "./followLink";

/** A field of a form, with its value and its validation rules. */
export interface SchemaField extends Rule {
  name: string;
  value?: unknown;
  [extra: string]: unknown;
}

/** The properties of a form field whose types are checked when the form is parsed. */
const fieldParts = {
  type: text,
  label: text,
  message: text,
  required: flag,
  requiredMessage: text,
  length: number,
  minLength: number,
  maxLength: number,
  options: list(record({ label: text })),
  step: number,
  step_values: record({}),
  display: record({ postfix: text }),
  minButton: record({ label: text }),
  maxButton: record({ label: text }),
  ranges: list(text),
  warm: number,
  cool: number,
  red: number,
  green: number,
  blue: number,
};

/** The attributes of a form. The value of each field is an attribute with the field's name. */
interface SchemaAttributes {
  nextHref: string | null;
  commitModel: Schema | null;
  children: Collection<Schema>;
  childSchemas: Collection<Schema>;
  /**
   * The URL for polling the server's progress after the form was sent. Undefined if the server has already finished.
   */
  statusUrl?: string;
  /** The values with which a filter form shows the whole list. Other forms have none. */
  default_values?: Record<string, unknown>;
  [field: string]: unknown;
}

interface ParentModel extends Emitter {
  destroy?(options: object): Pending<unknown> | undefined;
}

/** A form whose fields, validation rules and next steps come from the server. */
export class Schema extends BaseModel<SchemaAttributes> {
  static override fields = { name: text, title: text, label: text, message: text };
  /** Keeps forms out of `ResourceMap`, which finds one resource by its URL, since many forms share a URL. */
  static override isEphemeral = true;
  static override nestedCollections = (): Record<string, { model: ModelClass }> => ({
    children: { model: Schema },
    childSchemas: { model: Schema },
  });

  /** Creates a form from a link and the data in the link. Call `prepare` to load the rest of the form. */
  static fromLink(link: Link): Schema {
    const schema = new this(link.getData(), { parse: true });
    schema.setUrl(link.getHref() ?? "");
    schema.setStoredOnServer(link.isPostLink());
    return schema;
  }

  /** Creates an empty form with a URL. Call `prepare` to load the form's fields. */
  static at(href: string): Schema {
    const schema = new this();
    schema.setUrl(href);
    return schema;
  }

  declare schemaFields?: SchemaField[];
  declare validations: Record<string, SchemaField>;
  /** The resource that this form edits. */
  declare parentModel?: ParentModel;
  declare private commitLink?: Link;
  declare private _serverErrors?: Record<string, unknown>;
  declare private _storedOnServer?: boolean;
  declare private _forExistingResource?: boolean;

  override onParse(reply: unknown): Partial<SchemaAttributes> {
    this.getChildren().reset();
    this.getChildSchemas().reset();
    const { fields, serverErrors, ...attributes } = super.onParse(reply);
    this._serverErrors = serverErrors as Record<string, unknown> | undefined;
    this.schemaFields = (Array.isArray(fields) ? fields : []).filter(isField).map(readField);
    this.validations = Object.fromEntries(this.schemaFields.map((field) => [field.name, field]));
    const values = Object.fromEntries(this.schemaFields.map(({ name, value }) => [name, value]));
    return { ...attributes, ...values };
  }

  override parseLinksNext([link]: Link[]): unknown {
    return { nextHref: link?.getHref() ?? null };
  }

  override parseLinksCommit([link]: Link[]): unknown {
    this.commitLink = link;
    return { commitModel: link ? createCommitModel(link) : null };
  }

  override parseLinksChild(links: Link[]): void {
    this.getChildren().add(links.map((link) => new Schema(link.getData(), { parse: true })));
  }

  override parseLinksChildSchema(links: Link[]): void {
    this.getChildSchemas().add(links.map((link) => new Schema(link.getData(), { parse: true })));
  }

  hasNextStep(): boolean {
    return Boolean(this.get("nextHref"));
  }

  hasSchemaFields(): boolean {
    return this.getSchemaFields().length > 0;
  }

  getSchemaFields(): SchemaField[] {
    return this.schemaFields ?? [];
  }

  getServerErrors(): Record<string, unknown> {
    return this._serverErrors ?? {};
  }

  /**
   * Stores the errors that the server has found in the entered values. The caller of `commit` has to call this method,
   * since `commit` sends the values with a separate model.
   */
  setServerErrors(serverErrors: Record<string, unknown>): void {
    this._serverErrors = serverErrors;
  }

  clearServerErrors(): void {
    this._serverErrors = undefined;
  }

  hasChildren(): boolean {
    return this.getChildren().length > 0;
  }

  getChildren(): Collection<Schema> {
    return this.get("children");
  }

  hasChildSchemas(): boolean {
    return this.getChildSchemas().length > 0;
  }

  getChildSchemas(): Collection<Schema> {
    return this.get("childSchemas");
  }

  canCommit(): boolean {
    return Boolean(this.get("commitModel"));
  }

  override isNew(): boolean {
    return !this._forExistingResource;
  }

  /** Set to true if the server stores the state of the form: `prepare` then has to create a new form on the server. */
  setStoredOnServer(isStored: boolean): void {
    this._storedOnServer = isStored;
  }

  setForExistingResource(isExisting: boolean): void {
    this._forExistingResource = isExisting;
  }

  /** Shows errors that the form's own validation hasn't found. */
  triggerValidationErrors(errors: object): void {
    this.trigger("validated", this, errors);
  }

  /** The values of the form's fields, which replace the placeholders of URL templates. */
  override getUrlParams(): Record<string, unknown> {
    const filled = Object.entries(this.getFieldValues()).filter(([, value]) => value != null);
    return Object.fromEntries(
      filled.map(([name, value]) => [name, isPlainMap(value) ? JSON.stringify(value) : value]),
    );
  }

  async getNextStep(options?: SyncOptions<Schema>): Promise<{ nextSchema: Schema; response: unknown }> {
    const nextHref = this.get("nextHref");
    if (!nextHref) throw new Error("Attempted to go to the next step with a Schema that had no next step");
    const nextSchema = Schema.at(nextHref);
    nextSchema.setUrlParams(this.getUrlParams());
    const response = await nextSchema.fetch(options);
    return { nextSchema, response };
  }

  /** Loads the form's fields. Resolves with the form to fill in, which may be a new instance. */
  async prepare(): Promise<Schema> {
    const url = this.getUrl();
    if (!url) return this;
    if (!this._storedOnServer) {
      await this.fetch();
      return this;
    }
    const created = (this.constructor as typeof Schema).at(url);
    await created.save(null, { validate: false, isReading: true });
    return created;
  }

  /** Validates the form, but not its `childSchemas`, the forms that the user could open next. */
  override validate(values: Partial<SchemaAttributes>, options?: SetOptions) {
    return super.validate(omit(values, ["childSchemas"]), options);
  }

  /**
   * Sends the entered values. Also resolves if the reply contains `serverErrors`, which the caller has to show.
   * Callers that have already validated the values pass `validate: false`.
   */
  async commit(options?: SyncOptions<Schema>): Promise<unknown> {
    const values = this.getFieldValues();
    if (options?.validate !== false && this.validate(values)) {
      throw new Error("Cannot commit an invalid schema");
    }
    if (!this.commitLink) throw new Error("Cannot commit a schema that doesn't have a commit link");
    // Creates a new model for each commit, since the reply changes the model's URL and attributes.
    const commitModel = createCommitModel(this.commitLink);
    commitModel.setUrlParams(this.getUrlParams());
    commitModel.set(values);
    // Clears the URL of an earlier commit, since this commit may fail.
    this.set("statusUrl", undefined);
    const sent = commitModel.save(null, options);
    if (!sent) throw new Error("Cannot commit values that the commit link's own rules refuse");
    const reply = (await sent) as { result?: unknown } | undefined;
    // Stores the URL for polling the progress.
    this.set("statusUrl", getBackstagePollingPath(reply));
    return reply?.result ?? reply;
  }

  /** Whether the form edits an existing resource that can be deleted. */
  canDestroy(): boolean {
    return Boolean(this.parentModel?.destroy);
  }

  /** Deletes the resource that the form edits. */
  override destroy(options?: object): Pending<unknown> | undefined {
    return this.parentModel?.destroy?.({ ...options, wait: true });
  }

  private getFieldValues(): Record<string, unknown> {
    return Object.fromEntries(this.getSchemaFields().map(({ name }) => [name, this.get(name)]));
  }
}

function createCommitModel(link: Link): Schema {
  const commitModel = new Schema(link.getData(), { parse: true });
  commitModel.setForExistingResource(link.isPutLink());
  return commitModel;
}

const isField = (record: unknown): record is SchemaField =>
  isPlainMap(record) && typeof record.name === "string";

/**
 * Removes a field's properties that are null, which means "not set". Keeps `has_off_state`, for which null has a
 * meaning.
 */
function readField(field: SchemaField): SchemaField {
  const told = omitBy(
    readFields(field, fieldParts),
    (value, key) => value === null && key !== "has_off_state",
  );
  return { ...told, name: field.name, value: clamp(field) };
}

/** Limits a field's number or date to the range from `min` to `max`. Either limit may be missing. */
function clamp({ value, min, max }: SchemaField): unknown {
  if (typeof value === "number") {
    const middle = getMiddle(Number(min ?? value), value, Number(max ?? value));
    return Number.isNaN(middle) ? value : middle;
  }
  if (typeof value !== "string" || !Formatter.isISODate(value)) return value;
  const [lowest, given, highest] = [min || value, value, max || value].map((date) =>
    Formatter.getDateObjectFromISODate(String(date)).getTime(),
  );
  const middle = getMiddle(lowest, given, highest);
  return Number.isNaN(middle) ? value : Formatter.getISODateString(new Date(middle));
}

function getMiddle(...numbers: [number, number, number]): number {
  return numbers.some(Number.isNaN) ? Number.NaN : numbers.sort((a, b) => a - b)[1];
}
