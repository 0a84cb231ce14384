import { ItemList } from "ov-components/ItemList";
import { draw } from "ov-components/testing/draw";
import { tap } from "ov-components/testing/tap";
import { useState } from "react";
import { expect, test } from "vitest";

const ROOMS = ["Lobby", "Kitchen", "Office"];
const drawings: string[] = [];

function RoomLabel({ room }: { room: string }) {
  drawings.push(room);
  return room;
}

/**
 * A list of rooms to choose from. Each `onTap` adds its room to those that were chosen when the callback was created,
 * so an outdated callback would lose rooms.
 */
function RoomPicker() {
  const [chosen, setChosen] = useState<string[]>([]);
  return (
    <ItemList
      id="rooms"
      items={ROOMS.map((room) => ({
        id: room,
        label: <RoomLabel room={room} />,
        children: chosen.includes(room) ? "chosen" : "",
        updateKey: `${room} ${chosen.includes(room)}`,
        onTap: () => setChosen([...chosen, room]),
      }))}
    />
  );
}

test("a row with an unchanged `updateKey` isn't rendered again, but a tap on it calls the latest `onTap`", async () => {
  const { element } = draw(<RoomPicker />);
  for (const room of ROOMS) {
    drawings.length = 0;
    await tap(`[data-component-prop-id="${room}"]`);
    expect(drawings).toEqual([room]);
  }
  expect(element.textContent.match(/chosen/g)).toHaveLength(3);
});

test("a long value doesn't break a word of its label", () => {
  const items = [{ id: "type", label: "Authentication", children: "Username and password" }];
  const { element } = draw(
    <div style={{ width: 200 }}>
      <ItemList id="facts" items={items} />
    </div>,
  );
  const word = document.createRange();
  word.selectNodeContents(element.querySelector("[data-component-section=label]") as Element);
  expect(word.getClientRects()).toHaveLength(1);
});
