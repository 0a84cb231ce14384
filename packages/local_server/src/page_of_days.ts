import { pageOf } from "./links";

/**
 * A page of the items between two dates, with the form in which the dates are chosen. `all` must be sorted, newest
 * first.
 */
export function pageOfDays<Item>(
  kind: string,
  href: string,
  all: Item[],
  readTime: (item: Item) => string,
  query = new URLSearchParams(),
) {
  const today = new Date().toISOString().slice(0, 10);
  const days = all.map((item) => readTime(item).slice(0, 10));
  const default_values = { start_date: days.at(-1) ?? today, end_date: today };
  const start = query.get("start_date") || default_values.start_date;
  const end = query.get("end_date") || default_values.end_date;
  const chosen = all.filter((_, i) => days[i] >= start && days[i] <= end);

  const withDays = (from: string, to: string) =>
    `${href}${href.includes("?") ? "&" : "?"}start_date=${from}&end_date=${to}`;
  const reply = pageOf(kind, withDays(start, end), chosen, Number(query.get("page") ?? 1));
  const fields = [
    { name: "start_date", label: "From", type: "date", value: start },
    { name: "end_date", label: "To", type: "date", value: end },
  ];
  const filter = {
    href: withDays("{start_date}", "{end_date}"),
    templated: true,
    data: { fields, default_values },
  };
  return { ...reply, _links: { ...reply._links, self: { href }, filter } };
}
