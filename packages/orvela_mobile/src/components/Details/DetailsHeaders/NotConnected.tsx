import type { Device } from "orvela_mobile/models/device";
import { useColors } from "ov-components/ColorsProvider";
import { VantorThermostatHeader as texts } from "ov-components/Locales/sections/orvela_mobile/details/VantorThermostatHeader";
import { useTexts } from "ov-components/Locales/useTexts";

/** Says that a thermostat isn't connected, so the values above may be outdated. */
export function NotConnected({ thermostat }: { thermostat: Device }) {
  const { RED } = useColors();
  const { notConnected } = useTexts(texts);
  return (
    <div role="status" style={{ padding: "0.5em 1em", color: RED }}>
      {thermostat.get("isStateUnknown") ? thermostat.describeStatus() : notConnected}
    </div>
  );
}
