import { isDeepEqual } from "orvela_mobile/framework/deep_equal";
import type { Link } from "orvela_mobile/framework/link";
import type { AbstractClass, Resource } from "orvela_mobile/framework/resource";
import type { Schema } from "orvela_mobile/models/schema";
import { Url } from "orvela_mobile/url";
import { resetFromAddress } from "./resetFromAddress";

/** A mixin for lists that the server can filter. The server sends the filter form together with the list. */
export function filterable<Base extends AbstractClass<Resource>>(
  Base: Base,
  FilterSchema: new (data: object, options: { parse: true }) => Schema,
) {
  abstract class Filterable extends Base {
    declare private filterSchema: Schema | null;
    /** The URL and data from which the filter form was created. */
    declare private filterSource: unknown;
    declare private filterHref: string | undefined;

    /**
     * Creates the filter form. Keeps the existing form if its data haven't changed, so that a poll doesn't reset what
     * the user has entered.
     */
    override parseLinksFilter([link]: Link[]): void {
      const filterSource = link && [link.getHref(), link.getData()];
      const isKnown = !filterSource || isDeepEqual(filterSource, this.filterSource);
      if (isKnown && !this.clonedResource) return;
      const filterSchema = link ? new FilterSchema(link.getData(), { parse: true }) : null;
      const filter = { filterSource, filterSchema, filterHref: link?.getHref() };
      Object.assign(this, filter);
      if (this.clonedResource) Object.assign(this.clonedResource, filter);
    }

    getFilterSchema(): Schema | null {
      return this.filterSchema ?? null;
    }

    async applyFilterParams(): Promise<void> {
      if (!this.filterSchema || !this.filterHref) {
        throw new Error("Attempted to filter a collection that had no filter link");
      }
      const href = Url.expandTemplate(this.filterHref, this.filterSchema.getUrlParams());
      await resetFromAddress(this, href);
    }

    /** Resets the filter form. The list keeps its members until the filter is applied again. */
    clearFilter(): void {
      const defaults = this.filterSchema?.get("default_values") ?? {};
      this.filterSchema?.set(defaults);
      for (const field of this.filterSchema?.getSchemaFields() ?? []) field.value = defaults[field.name];
      this.trigger("sync", this);
    }
  }
  return Filterable;
}
