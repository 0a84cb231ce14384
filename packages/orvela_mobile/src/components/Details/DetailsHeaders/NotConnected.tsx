import { useColors } from "ov-components/ColorsProvider";
import { VantorThermostatHeader as texts } from "ov-components/Locales/sections/orvela_mobile/details/VantorThermostatHeader";
import { useTexts } from "ov-components/Locales/useTexts";

/** Below what a thermostat told last. */
export function NotConnected() {
  const { RED } = useColors();
  const { notConnected } = useTexts(texts);
  return (
    <div role="status" style={{ padding: "0.5em 1em", color: RED }}>
      {notConnected}
    </div>
  );
}
