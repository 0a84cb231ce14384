import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import type { Icon } from "ov-components/Icons";
import * as catalogue from "ov-components/Icons";
import { useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Icons";

/** The icons grouped by the file that defines them. */
const families = Object.entries(
  import.meta.glob<Record<string, unknown>>(["../../src/Icons/*.tsx", "!**/*.test.tsx"], { eager: true }),
)
  .map(([path, family]) => ({
    name: path.replace(/^.*\/|\.tsx$/g, ""),
    icons: Object.entries(family).filter(([name]) => name in catalogue) as [string, Icon][],
  }))
  .filter(({ icons }) => icons.length);

/**
 * Pairs of icons that must have the same outline. The second icon covers the first one, which is red, so that any
 * visible red is a difference.
 */
const PAIRS: Record<string, [Icon, Icon]> = {
  "Motion sensor": [catalogue.IconSensorMotionIdle, catalogue.IconSensorActivated],
  "Smoke detector": [catalogue.IconSmokeDetector, catalogue.IconSmokeDetectorTriggered],
  Siren: [catalogue.IconSiren, catalogue.IconSirenOn],
  "Light bulb": [catalogue.IconLightbulb0, catalogue.IconLightbulb100],
  Occupancy: [catalogue.IconVantorUnoccupied, catalogue.IconVantorOccupied],
  Digit: [catalogue.IconEmptyDigit, catalogue.IconDigit],
  "Pause and stop": [catalogue.IconPause, catalogue.IconStop],
  Washer: [catalogue.IconSamsungWasher, catalogue.IconSamsungWasherOffline],
  Calendar: [catalogue.IconCalendarEmpty, catalogue.IconCalendar],
};

export function Samples() {
  const [areNamesShown, setAreNamesShown] = useState(true);
  let number = 0;
  return (
    <>
      <p>
        <Button onTap={() => setAreNamesShown(!areNamesShown)}>
          {areNamesShown ? "Numbers, to ask somebody what they see" : "Names"}
        </Button>
      </p>
      {families.map(({ name, icons }) => (
        <SampleRow key={name} title={areNamesShown ? name : undefined}>
          {icons.map(([iconName, Icon]) => (
            <Sample key={iconName} name={areNamesShown ? iconName.slice("Icon".length) : String(++number)}>
              <IconSizes icon={Icon} />
            </Sample>
          ))}
        </SampleRow>
      ))}
      <SampleRow title="Pairs of states: no red may show">
        {Object.entries(PAIRS).map(([name, [idle, active]]) => (
          <Sample key={name} name={name}>
            <Overlay idle={idle} active={active} />
          </Sample>
        ))}
      </SampleRow>
    </>
  );
}

/**
 * Shows an icon large with its frame, in the sizes that the app uses, and on a dark background, which shows through
 * its holes.
 */
function IconSizes({ icon: Icon }: { icon: Icon }) {
  const colors = useColors();
  // The colours of the ring that `IconCircleGradient` draws. No other icon needs these props.
  const ring = { colorTop: colors.COOL_GRADIENT_TOP, colorBottom: colors.COOL_GRADIENT_BOTTOM };
  const props = Icon === (catalogue.IconCircleGradient as Icon) ? ring : {};
  return (
    <div style={{ width: 112 }}>
      <Icon {...props} size={96} style={{ outline: `1px solid ${colors.DIVIDER}` }} />
      <div style={{ display: "flex", alignItems: "center", gap: 8, marginTop: 6 }}>
        <Icon {...props} size={32} />
        <Icon {...props} size={16} />
        <span style={{ background: colors.TEXT, lineHeight: 0 }}>
          <Icon {...props} size={32} modifiers={["alert"]} />
        </span>
      </div>
    </div>
  );
}

function Overlay({ idle: Idle, active: Active }: { idle: Icon; active: Icon }) {
  return (
    <div style={{ position: "relative", width: 96, height: 96 }}>
      <Idle size={96} color="red" style={{ position: "absolute" }} />
      <Active size={96} color="navy" style={{ position: "absolute" }} />
    </div>
  );
}
