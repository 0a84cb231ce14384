import { omit, omitBy } from "es-toolkit";
import { Formatter } from "orvela_mobile/formatter";
import type { Collection } from "orvela_mobile/framework/collection";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import type { Emitter } from "orvela_mobile/framework/emitter";
import type { Link } from "orvela_mobile/framework/link";
import type { ModelClass, SetOptions } from "orvela_mobile/framework/plain_model";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import type { Rule } from "orvela_mobile/framework/validatable";
import type { Pending } from "orvela_mobile/http/client";
import { BaseModel } from "./base_model";
import { flag, list, number, readFields, record, text } from "./fields";
import { getBackstagePollingPath } from "./followLink";

/** One field of a form, which is its own validation rule. Forms read more of it than this. */
export interface SchemaField extends Rule {
  name: string;
  value?: unknown;
  [extra: string]: unknown;
}

/** What forms take for granted of a field. */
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

/** Besides these, each field's value under the field's name. */
interface SchemaAttributes {
  nextHref: string | null;
  commitModel: Schema | null;
  children: Collection<Schema>;
  childSchemas: Collection<Schema>;
  /** Where the progress of the last commit can be asked for. */
  statusUrl?: string;
  /** On a filter: what its fields hold when nothing is filtered. */
  default_values?: Record<string, unknown>;
  [field: string]: unknown;
}

interface ParentModel extends Emitter {
  destroy?(options: object): Pending<unknown> | undefined;
}

/** A form whose fields, rules and next steps the server decides. */
export class Schema extends BaseModel<SchemaAttributes> {
  static override fields = { name: text, title: text, label: text, message: text };
  /** Many forms share one address. */
  static override isEphemeral = true;
  static override nestedCollections = (): Record<string, { model: ModelClass }> => ({
    children: { model: Schema },
    childSchemas: { model: Schema },
  });

  /** The form that a link offers and, in part, sends along. It is complete once it has been prepared. */
  static fromLink(link: Link): Schema {
    const schema = new this(link.getData(), { parse: true });
    schema.setUrl(link.getHref() ?? "");
    schema.setStoredOnServer(link.isPostLink());
    return schema;
  }

  /** The form at an address, still empty until it has been prepared. */
  static at(href: string): Schema {
    const schema = new this();
    schema.setUrl(href);
    return schema;
  }

  declare schemaFields?: SchemaField[];
  declare validations: Record<string, SchemaField>;
  /** What this form edits. */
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

  /** The reply to a commit refuses values of this form, not of the one behind the commit link. */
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

  /** The server keeps each form that is being filled in, so a fresh one must be created before use. */
  setStoredOnServer(isStored: boolean): void {
    this._storedOnServer = isStored;
  }

  setForExistingResource(isExisting: boolean): void {
    this._forExistingResource = isExisting;
  }

  /** Shows errors in the form that its own rules can't find. */
  triggerValidationErrors(errors: object): void {
    this.trigger("validated", this, errors);
  }

  /** The values that fill the templates of addresses. */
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

  /** Resolves with the form to fill in, which may be another one than this. */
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

  /** An option that is only offered doesn't belong to the form yet. */
  override validate(values: Partial<SchemaAttributes>, options?: SetOptions) {
    return super.validate(omit(values, ["childSchemas"]), options);
  }

  /**
   * Sends the values. A reply with `serverErrors` resolves as well: the form shows them. A form that has judged the
   * values by rules of its own says so with `validate: false`.
   */
  async commit(options?: SyncOptions<Schema>): Promise<unknown> {
    const values = this.getFieldValues();
    if (options?.validate !== false && this.validate(values)) {
      throw new Error("Cannot commit an invalid schema");
    }
    if (!this.commitLink) throw new Error("Cannot commit a schema that doesn't have a commit link");
    // A new one each time: the reply gives the last one another address, and more to send.
    const commitModel = createCommitModel(this.commitLink);
    commitModel.setUrlParams(this.getUrlParams());
    commitModel.set(values);
    const sent = commitModel.save(null, options);
    if (!sent) throw new Error("Cannot commit values that the commit link's own rules refuse");
    const reply = (await sent) as { result?: unknown } | undefined;
    // An earlier commit may have named one: its work is over.
    this.set("statusUrl", getBackstagePollingPath(reply));
    return reply?.result ?? reply;
  }

  /** Not from the form of something new: that belongs to a list. */
  canDestroy(): boolean {
    return Boolean(this.parentModel?.destroy);
  }

  /** Deletes what the form edits. */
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

/** The server says null where it means nothing, but "no off state" is something. */
function readField(field: SchemaField): SchemaField {
  const told = omitBy(
    readFields(field, fieldParts),
    (value, key) => value === null && key !== "has_off_state",
  );
  return { ...told, name: field.name, value: clamp(field) };
}

/** Pulls a number or a date between its bounds. A single bound doesn't move it. */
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
