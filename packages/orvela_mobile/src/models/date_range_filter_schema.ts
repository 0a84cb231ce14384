import { Formatter } from "orvela_mobile/formatter";
import { Schema } from "orvela_mobile/models/schema";
import { getTexts } from "ov-components/Locales/getTexts";
import { EventsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/EventsPage";

/** The form that filters a list by a first and a last date. */
export class DateRangeFilterSchema extends Schema {
  override onParse(reply: unknown): Record<string, unknown> {
    const attributes = super.onParse(reply);
    const { start_date, end_date } = this.validations;
    if (start_date) start_date.fn = () => this.checkStart();
    if (end_date) end_date.fn = () => this.checkEnd();
    return attributes;
  }

  private checkStart(): string | undefined {
    const isInFuture = this.getTime("start_date") > Date.now();
    return isInFuture || this.endsBeforeStart() ? getTexts(texts).dateToLate : undefined;
  }

  private checkEnd(): string | undefined {
    return this.endsBeforeStart() ? getTexts(texts).dateToEarly : undefined;
  }

  private endsBeforeStart(): boolean {
    return this.getTime("end_date") < this.getTime("start_date");
  }

  /** The time of a date field, or NaN if the date is missing or invalid. Comparisons with NaN are always false. */
  private getTime(name: string): number {
    const date = this.get(name);
    return date ? Formatter.getDateObjectFromISODate(String(date)).getTime() : Number.NaN;
  }
}
