import { EditableText } from "ov-components/EditableText";
import { IconFire } from "ov-components/Icons";
import { ThermostatHighLowAlertControls } from "ov-components/Locales/sections/ov_components/ThermostatAlertControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { Slider } from "ov-components/Slider";
import { ThermostatArrowControls } from "ov-components/Thermostat/ArrowControls";
import { ThermostatDetailsHeader } from "ov-components/Thermostat/ThermostatDetailsHeader";
import { ThermostatSetpoints } from "ov-components/Thermostat/ThermostatSetpoints";
import { ThermostatStatusPane } from "ov-components/Thermostat/ThermostatStatusPane";
import { ThermostatTileControls } from "ov-components/Thermostat/TileControls";
import { ThermostatAlertControls } from "ov-components/ThermostatAlertControls";
import { useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Sliders and setpoints";

const setpointLimits = { setpointHeatMin: 55, setpointHeatMax: 90, setpointCoolMin: 60, setpointCoolMax: 99 };

export function Samples() {
  const [level, setLevel] = useState(40);
  const [pair, setPair] = useState({ setpointHeat: 70, setpointCool: 75 });
  const [name, setName] = useState("Conference room");
  const [limits, setLimits] = useState({ alertHighValue: 85, alertLowValue: 70 });
  const thermostat = {
    ...pair,
    ...setpointLimits,
    setpointIncrement: 1,
    onChangesEnded: (changed: object) => setPair({ ...pair, ...changed }),
  };

  return (
    <SampleRow>
      <Sample name="Slider" wide style={{ paddingTop: "2em" }}>
        <Slider min={0} max={100} value={level} onChange={setLevel} formatValue={(value) => `${value}%`} />
      </Sample>
      <Sample name="Slider with its value, at its lowest" wide>
        <Slider min={0} max={10} value={0} showValueAboveHandle />
      </Sample>
      <Sample name="Text to edit">
        <EditableText value={name} onChange={setName} />
      </Sample>
      <Sample name="Thermostat header" wide>
        <ThermostatDetailsHeader
          temperature={72}
          systemStatus="Heating"
          temperatureOutside={41}
          humidityRelative={0.45}
        />
      </Sample>
      <Sample name="Status of a home's thermostat" wide>
        <ThermostatStatusPane
          temperature={72.5}
          systemStatus="Heating"
          statusIcon={<IconFire />}
          temperatureOutside="--"
          humidityRelative={0.45}
          compressorSpeed={1}
        />
      </Sample>
      <Sample name="Setpoints of a home's thermostat" wide>
        <ThermostatArrowControls {...thermostat} step={1} changeBufferMs={1500} showSpinner={false} />
      </Sample>
      <Sample name="Foot of a tile" style={tileFoot}>
        <ThermostatTileControls {...thermostat} occupancyMode="occupied" />
      </Sample>
      <Sample name="Foot of a tile, heating only" style={tileFoot}>
        <ThermostatTileControls {...thermostat} setpointCool={null} occupancyMode="unoccupied" />
      </Sample>
      <Sample name="Foot of a tile, off" style={tileFoot}>
        <ThermostatTileControls isConnected={false} />
      </Sample>
      <Sample name="Setpoints of a details page" wide>
        <ThermostatSetpoints {...thermostat} />
      </Sample>
      <Sample name="Half degrees" wide>
        <ThermostatSetpoints
          setpointHeat={21.5}
          setpointHeatMin={13}
          setpointHeatMax={32}
          setpointIncrement={0.5}
        />
      </Sample>
      <Sample name="Setpoints for an occupancy" wide>
        <ThermostatSetpoints {...thermostat} isCommercial occuLabel="Occupied" />
      </Sample>
      <Sample name="Limits of an alert, the low one at its highest" wide>
        <ThermostatAlertControls
          {...limits}
          alertHighMin={70}
          alertHighMax={110}
          alertLowMin={35}
          alertLowMax={70}
          setpointIncrement={1}
          unit="°"
          language={useTexts(ThermostatHighLowAlertControls)}
          onHighValue={(alertHighValue) => setLimits({ ...limits, alertHighValue })}
          onLowValue={(alertLowValue) => setLimits({ ...limits, alertLowValue })}
        />
      </Sample>
    </SampleRow>
  );
}

const tileFoot = { width: 170, height: "3em", backgroundColor: "#F0F0F0" };
