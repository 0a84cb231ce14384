import { once } from "es-toolkit";
import type { Link } from "orvela_mobile/framework/link";
import type { AbstractClass, Resource } from "orvela_mobile/framework/resource";
import { Schema } from "orvela_mobile/models/schema";

/**
 * A mixin for resources that can be part of an automation. The form for the automation comes from their "automate"
 * link.
 */
export function automatable<Base extends AbstractClass<Resource>>(Base: Base) {
  abstract class Automatable extends Base {
    declare private readAutomateSchema?: () => Schema;

    override parseLinksAutomate([link]: Link[]) {
      if (link) this.readAutomateSchema = once(() => Schema.fromLink(link));
    }

    canBeAutomated(): boolean {
      return this.readAutomateSchema !== undefined;
    }

    /** Loads the form for an automation with this resource. */
    async createAutomateSchema(): Promise<Schema> {
      if (!this.readAutomateSchema) {
        throw new Error("Attempted to automate a model that had no automate link");
      }
      return this.readAutomateSchema().prepare();
    }
  }
  return Automatable;
}
