import { ThermostatArrowControls as texts } from "ov-components/Locales/sections/ov_components/ThermostatArrowControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScreenReaderOnlyLiveRegion } from "ov-components/ScreenReaderOnlyLiveRegion";
import { describeSetpoints } from "ov-components/Thermostat/describeSetpoints";
import { isSet, type SetpointKind, type SetpointPair } from "ov-components/Thermostat/setpoints";

interface ValuesAriaRegionProps extends SetpointPair {
  mostRecentlyChangedValue?: SetpointKind;
}

/** Describes both setpoints to screen readers, or only the one that is being changed. */
export function ValuesAriaRegion(props: ValuesAriaRegionProps) {
  const { setpointHeat, setpointCool, mostRecentlyChangedValue } = props;
  const words = useTexts(texts);
  const changed = { heat: setpointHeat, cool: setpointCool, none: null }[mostRecentlyChangedValue ?? "none"];
  const description = describeSetpoints(props, words);

  if (!description) return null;
  return (
    <ScreenReaderOnlyLiveRegion id="ov-components_Thermostat_ArrowControls_values">
      {isSet(changed) ? `${changed}°` : description}
    </ScreenReaderOnlyLiveRegion>
  );
}
