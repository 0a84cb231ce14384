import { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { startTestServer } from "orvela_mobile/testing/startTestServer";
import { afterEach, expect, test } from "vitest";
import { pageable } from "./pageable";

class News extends pageable(BaseCollection)<BaseModel<{ title: string }>> {}

let server: Awaited<ReturnType<typeof startTestServer>> | undefined;
afterEach(() => server?.close());

const describePages = (page_count: number, current_page: number) => ({
  href: `${server?.url}/news?page={page}`,
  templated: true,
  data: { page_count, current_page },
});

const createPage = (number: number, links: object = {}) => ({
  result: {
    items: [{ title: `Page ${number}` }],
    _links: { page: describePages(3, number), ...links },
  },
});

test.each([
  [1e12, 9999],
  [-1, 0],
  ["many", 0],
])("a page count of %j results in %s pages", (page_count, length) => {
  const news = new News();
  news.parse({ items: [], _links: { page: { href: "/news?page={page}", data: { page_count } } } });
  expect(news.getPages()).toHaveLength(length);
});

test("each page replaces the previous one in a single change", async () => {
  const pages: Record<string, { body: unknown }> = {};
  server = await startTestServer(pages);
  const news = new News();
  expect([news.hasNextPage(), news.hasPreviousPage(), news.getPages(), news.currentPageNumber()]).toEqual([
    false,
    false,
    [],
    1,
  ]);
  expect(() => news.fetchPage(1)).toThrow("Attempted to fetch a page before a Page link was parsed");

  pages["GET /news?page=2"] = { body: createPage(2, { previous: { href: `${server.url}/news?page=1` } }) };
  pages["GET /news?page=3"] = { body: createPage(3) };
  news.set(createPage(1, { next: { href: `${server.url}/news?page=2` } }), { parse: true });
  const heard: string[] = [];
  news.on("all", (name: string) => heard.push(name));

  await news.fetchNextPage();
  expect(news.map((item) => item.get("title"))).toEqual(["Page 2"]);
  expect([news.hasNextPage(), news.hasPreviousPage(), news.currentPageNumber()]).toEqual([false, true, 2]);
  expect(() => news.fetchNextPage()).toThrow("Attempted to get page from null href");

  await news.fetchPage(3);
  await news.fetchCurrentPage();
  expect(news.getPages().map(({ pageNumber }) => pageNumber)).toEqual([1, 2, 3]);
  expect(heard).toEqual(["reset", "reset", "reset"]);
  expect(() => news.fetchPage(4)).toThrow("pageNumber 4 which was higher than the pageCount 3");

  // Pages 2 and 3 no longer exist: the server now says that the list has only one page.
  pages["GET /news?page=3"] = { body: createPage(3, { page: describePages(1, 3) }) };
  pages["GET /news?page=1"] = { body: createPage(1, { page: describePages(1, 1) }) };
  await news.fetchCurrentPage();
  expect(news.map((item) => item.get("title"))).toEqual(["Page 1"]);
  expect([news.getPages().length, news.currentPageNumber(), heard.length]).toEqual([1, 1, 4]);

  pages["GET /news?page=1"] = { body: {} };
  await expect(news.fetchPage(1)).rejects.toMatchObject({ statusText: "parsererror" });
  expect([news.length, news.getPages().length, news.currentPageNumber()]).toEqual([1, 1, 1]);
});

test("an item that is deleted while its page is being fetched doesn't come back", async () => {
  const pages: Record<string, { body: unknown }[]> = {};
  server = await startTestServer(pages);
  const news = new News();
  const list = (...ids: string[]) => ({
    items: ids.map((id) => ({ _links: { self: { href: id } } })),
    _links: { page: describePages(1, 1) },
  });
  news.set(list("a", "b"), { parse: true });
  pages["GET /news?page=1"] = [{ body: list("a", "b") }, { body: list("b") }];
  const reading = news.fetchCurrentPage();
  news.remove("a");
  await reading;
  expect(news.map((item) => item.id)).toEqual(["b"]);
});
