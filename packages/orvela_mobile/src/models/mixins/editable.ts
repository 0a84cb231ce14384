import { once } from "es-toolkit";
import type { Link } from "orvela_mobile/framework/link";
import type { AbstractClass, Resource } from "orvela_mobile/framework/resource";
import { Schema } from "orvela_mobile/models/schema";

/**
 * A mixin for resources that can be edited with a form from the server: `class Phone extends editable(BaseModel)<…>`.
 */
export function editable<Base extends AbstractClass<Resource>>(Base: Base) {
  abstract class Editable extends Base {
    /**
     * Creates the form on the first call and returns it on later calls. Parsing all forms in advance would take long,
     * and few are opened.
     */
    declare private readEditSchema?: () => Schema;

    get _editSchema(): Schema | undefined {
      return this.readEditSchema?.();
    }

    override parseLinksEdit([link]: Link[]): unknown {
      if (!link) return;
      this.readEditSchema = once(() => {
        const schema = this.getEditSchemaClass().fromLink(link);
        schema.parentModel = this;
        return schema;
      });
    }

    override parseLinksTemplate(links: Link[]): unknown {
      return this.parseLinksEdit(links);
    }

    /** Whether the server has sent a form to edit this resource. */
    isEditable(): boolean {
      return this.readEditSchema !== undefined;
    }

    /** Loads the form to edit this resource. */
    async createEditSchema(): Promise<Schema> {
      if (this._editSchema) return this._editSchema.prepare();
      throw new Error("Attempted to create an edit schema for a model that had no edit link");
    }

    getEditSchemaClass(): typeof Schema {
      return Schema;
    }

    /**
     * Sets the form to edit this resource from a record that the server has sent with the resource. Such a form has
     * no URL.
     */
    _createSchemaFromAttrs(record: object): void {
      this.readEditSchema = once(() => new (this.getEditSchemaClass())(record, { parse: true }));
    }
  }
  return Editable;
}
