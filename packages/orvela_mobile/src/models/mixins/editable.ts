import type { Link } from "orvela_mobile/framework/link";
import type { AbstractClass, Resource } from "orvela_mobile/framework/resource";
import { Schema } from "orvela_mobile/models/schema";

/** Gives a resource class the server's form for editing it: `class Phone extends editable(BaseModel)<…>`. */
export function editable<Base extends AbstractClass<Resource>>(Base: Base) {
  abstract class Editable extends Base {
    declare _editSchema?: Schema;

    override parseLinksEdit([link]: Link[]): unknown {
      if (!link) return;
      this._editSchema = this.getEditSchemaClass().fromLink(link);
      this._editSchema.parentModel = this;
    }

    override parseLinksTemplate(links: Link[]): unknown {
      return this.parseLinksEdit(links);
    }

    /** Stays editable once it was, also when a later reply says nothing about it. */
    isEditable(): boolean {
      return this._editSchema !== undefined;
    }

    /** Resolves with a form that is ready to be filled in. */
    createEditSchema(): Promise<Schema> {
      if (this._editSchema) return this._editSchema.prepare();
      return Promise.reject(
        new Error("Attempted to create an edit schema for a model that had no edit link"),
      );
    }

    getEditSchemaClass(): typeof Schema {
      return Schema;
    }

    /** For a form that comes with the resource itself, without an address. */
    _createSchemaFromAttrs(record: object): void {
      const EditSchema = this.getEditSchemaClass();
      this._editSchema = new EditSchema(record, { parse: true });
    }
  }
  return Editable;
}
