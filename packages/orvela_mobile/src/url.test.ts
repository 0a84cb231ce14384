import { expect, test } from "vitest";
import { Url } from "./url";

test.each([
  ["https://api.test:8443/v1/devices?x=1", "https://api.test:8443"],
  ["https://api.test", "https://api.test"],
  ["api.test/v1", "api.test"],
  ["https://api.test?next=https://other.test/", "https://api.test"],
])("the host address of %s is %s", (url, host) => {
  expect(Url.getHostAddress(url)).toBe(host);
});

test.each([
  ["https://api.test/icons/home.png?size=2", "home.png"],
  ["https://api.test/icons/home", "https://api.test/icons/home"],
])("the file name of %s is %s", (url, name) => {
  expect(Url.getFilename(url)).toBe(name);
});

test.each([
  ["https://api.test/devices/12", "operate", "https://api.test/devices/12/operate"],
  ["https://api.test/devices/12", "/operate", "https://api.test/devices/12/operate"],
  ["https://api.test/devices/12/", "operate", "https://api.test/devices/12/operate"],
  ["https://api.test/devices/12?a=b#c", "operate", "https://api.test/devices/12/operate?a=b#c"],
  ["https://api.test/devices/12.5", "operate", "https://api.test/devices/12.5/operate"],
  ["switch/12", "operate", "switch/12/operate"],
])("%s with the path %s added", (url, path, expected) => {
  expect(Url.withAdditionalPath(url, path)).toBe(expected);
});

test.each([
  ["https://api.test/feed", { record: "true" }, "https://api.test/feed?record=true"],
  [
    "https://api.test/feed?record=false&x=%20#top",
    { record: true },
    "https://api.test/feed?record=true&x=%20#top",
  ],
  ["/feed?token", { record: 1, page: 2 }, "/feed?token&record=1&page=2"],
])("%s with parameters %o", (url, params, expected) => {
  expect(Url.withAdditionalParams(url, params)).toBe(expected);
});

test("removing the parameters keeps the fragment", () => {
  expect(Url.withoutParams("https://api.test/a?b=c&d=e#f")).toBe("https://api.test/a#f");
});

test.each([
  ["/events?page={page}", { page: 3 }, "/events?page=3"],
  ["/u/{name}", { name: "a b/{page}", page: 1 }, "/u/a%20b%2F%7Bpage%7D"],
  ["/u?ids={ids}", { ids: [1, 2] }, "/u?ids=1%2C2"],
  ["/u/{id}{?rest}", { other: 1 }, "/u/"],
  ["/u/{name}", { name: "😀\ud83d" }, "/u/%F0%9F%98%80%EF%BF%BD"],
  ["/u/{price}", { price: "$&" }, "/u/%24%26"],
])("%s expands with %o", (template, params, expected) => {
  expect(Url.expandTemplate(template, params)).toBe(expected);
});
