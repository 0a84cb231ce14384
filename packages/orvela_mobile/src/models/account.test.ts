import { expect, test } from "vitest";
import { Account } from "./account";

test("an account keeps its contacts and operations if a reply doesn't contain them", () => {
  const account = new Account(
    {
      first_name: "Robin",
      _links: {
        self: { href: "account" },
        child: {
          href: "contacts",
          data: [
            { id: 1, name: "Kim" },
            { id: 2, name: "Lee" },
          ],
        },
        operation: [
          { title: "transfer account", href: "account/transfer", method: "POST" },
          { title: "close account", href: "account/close" },
        ],
      },
    },
    { parse: true },
  );
  account.set(account.parse({ first_name: "", _links: { self: { href: "account" } } }));

  expect(account.get("contacts").map((contact) => [contact.get("name"), contact.url()])).toEqual([
    ["Kim", "contacts"],
    ["Lee", "contacts"],
  ]);
  expect(account.get("operations").findWhere({ title: "transfer account" })?.get("href")).toBe(
    "account/transfer",
  );
  expect(account.validate(account.attributes)).toEqual({ first_name: ["First Name is required"] });
});
