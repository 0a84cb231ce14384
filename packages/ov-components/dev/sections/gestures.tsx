import { IconChat } from "ov-components/Icons";
import { PagerDots } from "ov-components/PagerDots";
import { PanPager } from "ov-components/PanPager";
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
      <Sample name="PanPager with its dots" wide>
        <PagerSample />
      </Sample>
    </SampleRow>
  );
}

const PAGE_COLORS = ["#e2f3ff", "#e4f2d2", "#f7f5f3"];

function PagerSample() {
  const [selectedIndex, setSelectedIndex] = useState(0);
  return (
    <>
      <PanPager
        selectedIndex={selectedIndex}
        onRequestNewSelectedIndex={setSelectedIndex}
        pages={PAGE_COLORS.map((backgroundColor, index) => (
          <div key={backgroundColor} style={{ backgroundColor, padding: "3em 1em", textAlign: "center" }}>
            Step {index + 1}
          </div>
        ))}
      />
      <PagerDots length={PAGE_COLORS.length} selectedIndex={selectedIndex} onDotTapped={setSelectedIndex} />
    </>
  );
}
