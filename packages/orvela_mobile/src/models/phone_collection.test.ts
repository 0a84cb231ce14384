import { http } from "orvela_mobile/http/client";
import { afterEach, expect, test } from "vitest";
import { PhoneCollection } from "./phone_collection";

const answers: number[] = [];
afterEach(() => {
  for (const id of answers.splice(0)) http.clearIntercept(id);
});

const phone = (id: number, name: string) => ({ name, _links: { self: { href: `phones/${id}` } } });

test("a phone keeps its activation code when the list is fetched again", async () => {
  http.answerDelay = 0;
  const asked: unknown[] = [];
  const reply = ({ url, data }: { url: string; data: unknown }) => {
    asked.push([url, data && JSON.parse(String(data))]);
    return JSON.stringify({ result: url.endsWith("code") ? { activation_key: "9876" } : phone(1, "Robin") });
  };
  answers.push(http.intercept({ url: /phones\/1/, reply }));
  const phones = new PhoneCollection();
  phones.set({ items: [phone(1, "Robin"), { name: "without an address" }] }, { parse: true });
  expect(phones.length).toBe(1);
  const [robin] = phones;

  await robin.activationCode();
  expect(asked).toEqual([
    ["phones/1/activation_code", { is_quorv: false }],
    ["phones/1", undefined],
  ]);
  phones.set({ items: [phone(2, "Kim"), phone(1, "Robin K.")] }, { parse: true });
  expect(phones.at(1)).toBe(robin);
  expect(robin.get("name")).toBe("Robin K.");
  expect(robin.get("activationKey")).toBe("9876");
});

test("the form for a new phone is loaded from its link", async () => {
  http.answerDelay = 0;
  const phones = new PhoneCollection();
  await expect(phones.getChildSchema()).rejects.toThrow("with no child schema link");
  phones.set({ _links: { "child-schema": { href: "phones/new" } } }, { parse: true });
  answers.push(http.intercept({ url: "phones/new", reply: '{"title":"New phone"}' }));
  expect((await phones.getChildSchema()).get("title")).toBe("New phone");
});
