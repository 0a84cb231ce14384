import { once } from "es-toolkit";
import type { Link } from "orvela_mobile/framework/link";
import type { AbstractClass, Resource } from "orvela_mobile/framework/resource";
import { Schema } from "orvela_mobile/models/schema";

/** Lets a resource be automated through the form that its "automate" link announces. */
export function automatable<Base extends AbstractClass<Resource>>(Base: Base) {
  abstract class Automatable extends Base {
    declare private readAutomateSchema?: () => Schema;

    override parseLinksAutomate([link]: Link[]) {
      if (link) this.readAutomateSchema = once(() => Schema.fromLink(link));
    }

    canBeAutomated(): boolean {
      return this.readAutomateSchema !== undefined;
    }

    /** The form, ready to be filled in. */
    async createAutomateSchema(): Promise<Schema> {
      if (!this.readAutomateSchema) {
        throw new Error("Attempted to automate a model that had no automate link");
      }
      return this.readAutomateSchema().prepare();
    }
  }
  return Automatable;
}
