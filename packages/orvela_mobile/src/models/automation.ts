import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Link } from "orvela_mobile/framework/link";
import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, flag, icon, text } from "orvela_mobile/models/fields";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { editable } from "orvela_mobile/models/mixins/editable";
import { ScratchPad } from "orvela_mobile/models/scratch_pad";
import { Url } from "orvela_mobile/url";

const fields = { name: text, enabled: flag, description: text, icon };

interface AutomationAttributes extends AttributesOf<typeof fields> {
  id?: string;
  /** The URL of the events of this automation. */
  filterEventsUrl?: string;
  /** Whether the user wants to see the automation on the dashboard. This choice is stored on the phone. */
  shownOnDashboard?: boolean;
}

/** An automation of a building, which runs by itself or when the user activates it. */
export class Automation extends editable(BaseModel)<AutomationAttributes> {
  static override fields = fields;

  override initialize(): void {
    this.set("shownOnDashboard", LocalSettings.getAutomationShownOnDashboard(this.getNumber()));
    this.on("change:shownOnDashboard", () => {
      LocalSettings.setAutomationShownOnDashboard(this.getNumber(), Boolean(this.get("shownOnDashboard")));
    });
  }

  override parseLinksFilterEvents([link]: Link[]): AutomationAttributes {
    return link ? { filterEventsUrl: link.getHref() } : {};
  }

  override toJSON(): object {
    return { name: this.get("name"), enabled: String(Boolean(this.get("enabled"))) };
  }

  override getEditSchemaClass() {
    return ScratchPad;
  }

  async setEnabled(enabled: boolean): Promise<void> {
    await this.save({ enabled });
  }

  async activate(): Promise<void> {
    await this.postCommand("activate");
    Dispatch("DEMO_MODE_EVENT", this, "Activated automation");
  }

  private getNumber(): number {
    return Url.getNumber(this.url() ?? "");
  }
}
