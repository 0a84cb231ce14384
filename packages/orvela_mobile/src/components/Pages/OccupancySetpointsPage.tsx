import { ThermostatEditPageFrame } from "orvela_mobile/components/PageFrame/ThermostatEditPageFrame";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { Device } from "orvela_mobile/models/device";
import { Thermostat, Vantor } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { getSetpointLimits } from "orvela_mobile/models/mixins/device_features/thermostat";
import { OccupancySetpointsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/OccupancySetpointsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import type { SetpointPair } from "ov-components/Thermostat/setpoints";
import { ThermostatSetpoints } from "ov-components/Thermostat/ThermostatSetpoints";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useElementSize } from "ov-components/utils/useElementSize";
import type { CommercialThermostat } from "./VantorRecordLoader";

/** The page for the setpoints that a thermostat uses while its rooms are occupied and unoccupied. */
export function OccupancySetpointsPage({ model }: { model: Device }) {
  return model.hasFeature(Vantor) && model.hasFeature(Thermostat) ? (
    <PresetEditor thermostat={model} />
  ) : null;
}

interface PresetEditorProps {
  thermostat: CommercialThermostat & DeviceWith<typeof Thermostat>;
}

function PresetEditor({ thermostat }: PresetEditorProps) {
  const words = useTexts(texts);
  const [measureRef, size] = useElementSize();
  // Undefined until the user changes the setpoints. Unchanged setpoints aren't sent, so that other thermostats keep
  // their own values.
  const [occupied, setOccupied] = usePageState<SetpointPair | undefined>("occupied", () => undefined);
  const [unoccupied, setUnoccupied] = usePageState<SetpointPair | undefined>("unoccupied", () => undefined);
  const { preset_heat1, preset_cool1, preset_heat2, preset_cool2 } =
    thermostat.get("occupancy_setpoints") ?? {};

  const setpoints = {
    preset_heat1: occupied?.setpointHeat ?? null,
    preset_cool1: occupied?.setpointCool ?? null,
    preset_heat2: unoccupied?.setpointHeat ?? null,
    preset_cool2: unoccupied?.setpointCool ?? null,
  };
  const common = {
    isCommercial: true,
    occuLabelStyle: styles.label,
    changeBufferMs: 0,
    ...getSetpointLimits(thermostat),
    setpointIncrement: thermostat.get("setpoint_increment") ?? undefined,
    setpointDelta: thermostat.get("setpoint_delta") ?? undefined,
  };

  return (
    <div ref={measureRef} style={styles.screen}>
      <ThermostatEditPageFrame
        name="OccupancySetpoints"
        title={words.title}
        thermostat={thermostat}
        question={words.applyToAdditionalStats}
        savingMessage={words.savingSetpoints}
        savedMessage={words.saveSuccessful}
        save={(identifiers) =>
          identifiers
            ? thermostat.setGroupOccupancySetpoints(identifiers, setpoints)
            : thermostat.setOccupancySetpoints(setpoints)
        }
      >
        <div style={{ ...styles.pairs, flexDirection: size && size.width >= size.height ? "row" : "column" }}>
          <div style={styles.pair}>
            <ThermostatSetpoints
              {...common}
              {...(occupied ?? { setpointHeat: preset_heat1, setpointCool: preset_cool1 })}
              occuLabel={words.occupiedLabel}
              onChangesEnded={setOccupied}
            />
          </div>
          <div style={styles.pair}>
            <ThermostatSetpoints
              {...common}
              {...(unoccupied ?? { setpointHeat: preset_heat2, setpointCool: preset_cool2 })}
              occuLabel={words.unoccupiedLabel}
              onChangesEnded={setUnoccupied}
            />
          </div>
        </div>
      </ThermostatEditPageFrame>
    </div>
  );
}

const styles = prefixStyles({
  screen: Theme.Styles.cover,
  pairs: { display: "flex", alignItems: "center", justifyContent: "center", gap: "1.5em", margin: "1em" },
  pair: { width: "14em", maxWidth: "80vw" },
  label: { marginBottom: "0.5em", fontWeight: Theme.Font.WEIGHT_BOLD },
});
