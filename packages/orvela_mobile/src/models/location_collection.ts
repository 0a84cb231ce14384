import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Link } from "orvela_mobile/framework/link";
import { LiveCollection } from "orvela_mobile/models/live_collection";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Location } from "orvela_mobile/models/location";
import { Schema } from "orvela_mobile/models/schema";

/** The buildings of an account. */
export class LocationCollection extends LiveCollection<Location> {
  static override model = Location;

  /** Sets the members from the session's links, one for each building. */
  setLinks(links: Link[]): void {
    const records = links.map((link) => {
      const data = link.getData();
      return { ...data, _links: { ...data._links, self: { href: link.getHref() } } };
    });
    const earlier = [...this];
    this.set(records, { parse: true });
    // Removes the devices of deleted buildings, since a page with these devices may still be open.
    for (const building of earlier) if (!this.get(building)) building.get("devices").set([]);
  }

  /**
   * Called when a building was deleted. Reloads the session, which lists the remaining buildings and opens one of
   * them.
   */
  protected override dropUnknown(): void {
    Dispatch("POPULATE_SESSION");
  }

  /** The form for a new building. */
  getChildSchema(): Promise<Schema> {
    return Schema.at(`${LocalSettings.getHost()}/mobile/houses/new`).prepare();
  }
}
