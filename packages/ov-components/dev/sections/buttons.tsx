import { Button, type ButtonTheme } from "ov-components/Button";
import { themes } from "ov-components/Button/themes";
import { ButtonGroup } from "ov-components/ButtonGroup";
import { IconPlus } from "ov-components/Icons";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Buttons";

const SHAPES: ButtonTheme[] = ["round", "floating"];
/** Themes with white or light text, which need a dark background. */
const ON_DARK: ButtonTheme[] = ["light", "overlay"];

const doNothing = () => {};

export function Samples() {
  const colorThemes = (Object.keys(themes) as ButtonTheme[]).filter((theme) => !SHAPES.includes(theme));
  return (
    <>
      <SampleRow title="Themes: at rest, pressed, disabled">
        {[undefined, ...colorThemes].map((theme) => (
          <Sample
            key={theme ?? "none"}
            name={theme ?? "no theme"}
            style={{
              display: "flex",
              alignItems: "center",
              gap: 8,
              padding: 8,
              borderRadius: 6,
              background: theme && ON_DARK.includes(theme) ? "#34505f" : undefined,
            }}
          >
            <Button theme={theme} onTap={doNothing}>
              Apply
            </Button>
            <Button theme={theme} onTap={doNothing} forceActiveStyling>
              Apply
            </Button>
            <Button theme={theme} onTap={doNothing} disabled>
              Apply
            </Button>
          </Sample>
        ))}
      </SampleRow>
      <SampleRow title="Shapes">
        <Sample name="round">
          <Button theme="round" aria-label="Add" onTap={doNothing} style={{ fontSize: "0.7em" }}>
            <IconPlus style={{ fontSize: "0.6em" }} />
          </Button>
        </Sample>
        <Sample name="round, floating">
          <Button
            theme={["round", "floating"]}
            aria-label="Add"
            onTap={doNothing}
            style={{ fontSize: "0.7em" }}
          >
            <IconPlus style={{ fontSize: "0.6em" }} />
          </Button>
        </Sample>
        <Sample name="Long text" style={{ width: 160 }}>
          <Button onTap={doNothing} style={{ maxWidth: "100%" }}>
            Apply to every thermostat
          </Button>
        </Sample>
        <Sample name="full" wide>
          <Button full theme="important" onTap={doNothing}>
            Log In
          </Button>
        </Sample>
      </SampleRow>
      <SampleRow title="Groups">
        <Sample name="Two buttons" wide>
          <ButtonGroup>
            <Button theme="ghost" onTap={doNothing}>
              Cancel
            </Button>
            <Button onTap={doNothing}>Apply</Button>
          </ButtonGroup>
        </Sample>
        <Sample name="Three buttons" wide>
          <ButtonGroup>
            <Button onTap={doNothing}>Open</Button>
            <Button onTap={doNothing}>Stop</Button>
            <Button onTap={doNothing}>Close</Button>
          </ButtonGroup>
        </Sample>
      </SampleRow>
    </>
  );
}
