/** What is new about the service: none so far. */
import { defineArea } from "../area";
import { collectionLink } from "../links";
import { on } from "../router";

defineArea({ links: { session: () => ({ child: collectionLink("news", "/mobile/news", []) }) } });

on("GET /mobile/news", () => ({ items: [] }));
