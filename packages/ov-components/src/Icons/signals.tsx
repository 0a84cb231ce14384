import { IconBase, type IconProps } from "ov-components/IconBase";
import { circle } from "./basics";
import { icon, roundOutline, solid } from "./icon";
import { band, mirror } from "./pen";

export const IconWifi = icon("IconWifi", () =>
  roundOutline(
    `M4 21a32.5 32.5 0 0 1 46 0M11 28.5a22.6 22.6 0 0 1 32 0M18 36a12.7 12.7 0 0 1 18 0${circle(27, 44, 2)}`,
  ),
);

interface AntennaProps extends IconProps {
  radioWavesLeftShown?: boolean;
  radioWavesRightShown?: boolean;
}

const ANTENNA_WIDTH = 387.1;

export function IconRadioAntenna({
  radioWavesLeftShown = true,
  radioWavesRightShown = true,
  ...props
}: AntennaProps) {
  const waves = band(
    "M134.8 128a74 74 0 0 0 0 90M110.5 73a130 130 0 0 0 0 200M109.5 7a186 186 0 0 0 0 332",
    14,
  );
  const visibility = (isShown: boolean) => ({ visibility: isShown ? "visible" : "hidden" }) as const;
  return (
    <IconBase viewBox={`0 0 ${ANTENNA_WIDTH} 431.9`} {...props} data-component-name="IconRadioAntenna">
      <g id="antenna">
        <path d="M187 190H200L224 431.9H163z" />
        <ellipse cx="193.55" cy="173" rx="23" ry="27" />
      </g>
      <g id="radio-waves-left" style={visibility(radioWavesLeftShown)}>
        {solid(waves)}
      </g>
      <g id="radio-waves-right" style={visibility(radioWavesRightShown)}>
        {solid(mirror(waves, ANTENNA_WIDTH))}
      </g>
    </IconBase>
  );
}
