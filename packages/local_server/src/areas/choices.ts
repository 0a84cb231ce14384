/** The questions from the server to the user, a list that is always empty here. */
import { defineArea } from "../area";
import { collectionLink } from "../links";
import { on } from "../router";

defineArea({ links: { session: () => ({ child: collectionLink("choice", "/mobile/choices", []) }) } });

on("GET /mobile/choices", () => ({ items: [] }));
