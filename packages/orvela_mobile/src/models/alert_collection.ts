import type { Link } from "orvela_mobile/framework/link";
import { Alert } from "orvela_mobile/models/alert";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import { requestLink } from "orvela_mobile/models/requestLink";

export class AlertCollection extends BaseCollection<Alert> {
  static override model = Alert;

  declare private acknowledgeLink?: Link;
  declare private clearAllLink?: Link;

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

  /** Tells the server that the user has seen the alerts. Failures aren't shown, since the user hasn't asked for this. */
  acknowledgeAll(): Promise<unknown> {
    return requestLink(this.acknowledgeLink, { quiet: true });
  }

  canClearAll(): boolean {
    return Boolean(this.clearAllLink);
  }

  clearAll(): Promise<unknown> {
    return requestLink(this.clearAllLink);
  }
}
