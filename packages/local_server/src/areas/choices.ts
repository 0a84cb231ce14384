/** The list of questions that the server asks the user. On this test server, the list is always empty. */
import { defineArea } from "../area";
import { collectionLink } from "../links";
import { on } from "../router";

defineArea({ links: { session: () => ({ child: collectionLink("choice", "/mobile/choices", []) }) } });

on("GET /mobile/choices", () => ({ items: [] }));
