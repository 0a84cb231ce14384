/** What a building does by itself: none so far. */
import { defineArea } from "../area";
import { collectionLink } from "../links";
import { on } from "../router";

defineArea({
  links: {
    building: ({ id }) => ({ child: collectionLink("automation", `/mobile/houses/${id}/automations`, []) }),
  },
});

on("GET /mobile/houses/:building/automations", () => ({ items: [] }));
