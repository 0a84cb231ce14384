/** The modes of a building, such as "Home" and "Away". One of them is active. */
import { type Building, findBuilding } from "../account";
import { defineArea } from "../area";
import { collectionLink } from "../links";
import { on } from "../router";

declare module "../account" {
  interface Building {
    modes: { id: number; name: string; icon: string }[];
    currentMode: number;
  }
}

defineArea({
  startBuilding: () => ({
    modes: [
      { id: 21, name: "Home", icon: "home.png" },
      { id: 22, name: "Away", icon: "away.png" },
      { id: 23, name: "Vacation", icon: "picture.png" },
    ],
    currentMode: 21,
  }),
  links: {
    building: (building) => ({
      child: collectionLink("mode", `/mobile/houses/${building.id}/modes`, describeModes(building)),
    }),
  },
});

const describeModes = ({ id, modes, currentMode }: Building) =>
  modes.map((mode) => ({
    ...mode,
    current_mode: mode.id === currentMode,
    _links: { self: { href: `/mobile/houses/${id}/modes/${mode.id}` } },
  }));

on("GET /mobile/houses/:building/modes", (call) => ({ items: describeModes(findBuilding(call)) }));

on("POST /mobile/houses/:building/modes/:mode/activate", (call) => {
  findBuilding(call).currentMode = Number(call.params.mode);
  return {};
});
