import { IconChat } from "ov-components/Icons";
import { Slideable } from "ov-components/Slideable";
import { useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Gestures";

const ALERTS = [
  { message: "Lobby is above 85°", time: "Today, 2:15 PM" },
  {
    message: "The filter of the conference room on the second floor is due.\nPlease have it replaced.",
    time: "Yesterday",
  },
  { message: "Kitchen is offline" },
];

export function Samples() {
  const [alerts, setAlerts] = useState(ALERTS);
  return (
    <SampleRow>
      <Sample name="Slideable rows: slide them to the left" wide>
        {alerts.map((alert) => (
          <Slideable
            key={alert.message}
            icon={<IconChat />}
            primaryText={alert.message}
            secondaryText={alert.time}
            actionLabel="Clear"
            actionHandler={() => setAlerts(alerts.filter((other) => other !== alert))}
          />
        ))}
      </Sample>
    </SampleRow>
  );
}
