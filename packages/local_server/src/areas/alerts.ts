/** Messages to the user: none so far. */
import { defineArea } from "../area";
import { collectionLink } from "../links";
import { on } from "../router";

defineArea({ links: { session: () => ({ child: collectionLink("alert", "/mobile/alerts", []) }) } });

on("GET /mobile/alerts", () => ({ items: [] }));
