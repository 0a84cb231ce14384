/** Questions that the service asks the user: none so far. */
import { defineArea } from "../area";
import { collectionLink } from "../links";
import { on } from "../router";

defineArea({ links: { session: () => ({ child: collectionLink("choice", "/mobile/choices", []) }) } });

on("GET /mobile/choices", () => ({ items: [] }));
