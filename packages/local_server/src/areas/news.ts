/** News about the service. Each page of the list has one item. */
import { defineArea } from "../area";
import { pageOf, resourceLink } from "../links";
import { on } from "../router";

interface NewsItem {
  headline: string;
  published: string;
  /** The text of the news item as HTML. */
  content: string;
  unread: boolean;
}

declare module "../account" {
  interface Account {
    news: NewsItem[];
  }
}

const readPage = (news: NewsItem[], page: number) => pageOf("news", "/mobile/news", news, page, 1);

defineArea({
  start: () => ({ news: [] }),
  links: {
    session: ({ news }) => ({
      child: { ...resourceLink("collection", "/mobile/news"), data: readPage(news, 1) },
    }),
  },
});

on("GET /mobile/news", ({ account, query }) => readPage(account.news, Number(query.get("page") ?? 1)));

/** Sample news, which `npm start` adds. */
export const latestNews: NewsItem[] = [
  {
    headline: "Rooms in groups",
    published: "2026-11-17T15:00:00Z",
    content:
      "<p>The thermostats of several rooms can now stand <b>together in a group</b>: open the menu and choose <i>Create Group</i>.</p><p>A group shows up on the dashboard like a device, and opens with a tap.</p>",
    unread: true,
  },
  {
    headline: "Quieter nights",
    published: "2026-10-02T15:00:00Z",
    content: "<p>Alerts that can wait until the morning no longer make a sound after 10 PM.</p>",
    unread: false,
  },
];
