import {
  AppBar,
  AppBarButtonWrapper,
  AppBarEmptyLeftIconPadding,
  AppBarIconWrapper,
} from "ov-components/AppBar";
import { Button } from "ov-components/Button";
import { IconClimate, IconSettings, IconSunny, IconThinChevronLeft } from "ov-components/Icons";
import { Panel } from "ov-components/Panel";
import { Toolbar, ToolbarItem } from "ov-components/Toolbar";
import { Tooltip } from "ov-components/Tooltip";
import { useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Surfaces";

const doNothing = () => {};
const backButton = (
  <AppBarIconWrapper name="back" aria-label="Back" onTap={doNothing}>
    <IconThinChevronLeft />
  </AppBarIconWrapper>
);

export function Samples() {
  const [isExpanded, setIsExpanded] = useState(false);
  const [hasTooltip, setHasTooltip] = useState(false);
  return (
    <>
      <SampleRow title="App bar">
        <Sample name="With a way back and a long title" wide>
          <AppBar iconLeft={backButton} title="Conference room on the second floor, next to the kitchen" />
        </Sample>
        <Sample name="No icon" wide>
          <AppBar title="Building Configuration" />
        </Sample>
        <Sample name="Buttons" wide>
          <AppBar
            iconLeft={<AppBarEmptyLeftIconPadding />}
            title="Edit"
            iconRight={
              <AppBarButtonWrapper>
                <Button theme="light" onTap={doNothing}>
                  Save
                </Button>
              </AppBarButtonWrapper>
            }
          />
        </Sample>
      </SampleRow>
      <SampleRow title="Toolbar">
        <Sample name="Four items with long words" wide>
          <Toolbar>
            <ToolbarItem icon={<IconClimate />} label="Temperaturas" onTap={doNothing} />
            <ToolbarItem icon={<IconSunny />} label="Eventos" onTap={doNothing} />
            <ToolbarItem icon={<IconSunny />} label="Historial" onTap={doNothing} />
            <ToolbarItem icon={<IconSettings />} label="Configuración" onTap={doNothing} />
          </Toolbar>
        </Sample>
        <Sample name="Three items" wide>
          <Toolbar>
            <ToolbarItem icon={<IconClimate />} label="Setpoints" onTap={doNothing} />
            <ToolbarItem icon={<IconSunny />} label="Events" onTap={doNothing} />
            <ToolbarItem icon={<IconSettings />} label="Settings" onTap={doNothing} />
          </Toolbar>
        </Sample>
      </SampleRow>
      <SampleRow title="Panel and tooltip">
        <Sample name="Panel that expands" wide>
          <Panel label="Notes" expand expanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)}>
            {Array.from({ length: 12 }, (_, line) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change
              <div key={line}>Line {line + 1} of the notes about this building</div>
            ))}
          </Panel>
        </Sample>
        <Sample name="Tooltip">
          <Tooltip open={hasTooltip} label="9:30 AM">
            <Button onTap={() => setHasTooltip(!hasTooltip)}>Show the time</Button>
          </Tooltip>
        </Sample>
      </SampleRow>
    </>
  );
}
