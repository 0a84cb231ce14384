import { Badge } from "ov-components/Badge";
import { useColors } from "ov-components/ColorsProvider";
import { IconChevronRight, IconThermostat, IconWarning } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { RichLabel } from "ov-components/RichLabel";
import { CollapsableList } from "ov-components/Vantor/CollapsibleList";
import { useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Lists";

const ROOMS = ["Lobby", "Conference room", "Kitchen"];

export function Samples() {
  const [chosen, setChosen] = useState(ROOMS[0]);
  const { RED } = useColors();
  return (
    <SampleRow>
      <Sample name="ItemList with dividers and a chosen row" wide>
        <ItemList
          id="rooms"
          title="Rooms"
          showDividers
          items={ROOMS.map((room) => ({
            id: room,
            label: <RichLabel icon={<IconThermostat />} label={room} description="Heating to 70°" />,
            children: <IconChevronRight />,
            selected: room === chosen,
            onTap: () => setChosen(room),
          }))}
        />
      </Sample>
      <Sample name="Rows that can't be tapped" wide>
        <ItemList
          id="facts"
          showDividers
          items={[
            { id: "model", label: "Model", children: "XV-203" },
            { id: "wifi", label: "Network", children: "Marlek Guests" },
            {
              id: "place",
              label: "Where it hangs",
              children: "Second floor, beside the door of the large conference room",
            },
            { id: "serial", label: "Serial number", children: "MarlekKl608c-11-0029384756-AF20-99C1-7731" },
          ]}
        />
      </Sample>
      <Sample name="A list that folds away" wide>
        <CollapsableList open header="Floors" items={ROOMS.join(", ")} />
      </Sample>
      <Sample name="Badge with a count">
        <span style={{ position: "relative", fontSize: "2em" }}>
          <IconThermostat />
          <Badge style={{ fontSize: "0.6rem" }}>3</Badge>
        </span>
      </Sample>
      <Sample name="Badge as a dot">
        <span style={{ position: "relative", fontSize: "2em" }}>
          <IconWarning />
          <Badge style={{ width: 12, height: 12, backgroundColor: RED }} />
        </span>
      </Sample>
    </SampleRow>
  );
}
