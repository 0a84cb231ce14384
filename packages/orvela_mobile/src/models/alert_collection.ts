import type { Link } from "orvela_mobile/framework/link";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import type { Pending } from "orvela_mobile/http/client";
import { Alert } from "orvela_mobile/models/alert";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import { requestLink } from "orvela_mobile/models/requestLink";

export class AlertCollection extends BaseCollection<Alert> {
  static override model = Alert;

  declare private acknowledgeLink?: Link;
  declare private clearAllLink?: Link;

  declare private reading?: Pending<unknown>;

  /** The latest reading counts: an earlier one may still bring alerts that have been cleared since. */
  override fetch(options?: SyncOptions<this>): Pending<unknown> {
    this.reading?.abort();
    this.reading = super.fetch(options);
    return this.reading;
  }

  override parseLinksAcknowledge([link]: Link[]): void {
    this.acknowledgeLink = link;
  }

  override parseLinksClearAll([link]: Link[]): void {
    this.clearAllLink = link;
  }

  hasUnacknowledgedAlerts(): boolean {
    return this.findWhere({ acknowledged: false }) !== undefined;
  }

  canAcknowledgeAll(): boolean {
    return Boolean(this.acknowledgeLink);
  }

  acknowledgeAll(): Promise<unknown> {
    return requestLink(this.acknowledgeLink);
  }

  canClearAll(): boolean {
    return Boolean(this.clearAllLink);
  }

  clearAll(): Promise<unknown> {
    return requestLink(this.clearAllLink);
  }
}
