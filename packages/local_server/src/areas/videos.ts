/** Recorded videos of a building: none so far. */
import { defineArea } from "../area";
import { collectionLink } from "../links";
import { on } from "../router";

defineArea({
  links: { building: ({ id }) => ({ child: collectionLink("video", `/mobile/houses/${id}/videos`, []) }) },
});

on("GET /mobile/houses/:building/videos", () => ({ items: [] }));
