import { IconBase, type IconProps } from "ov-components/IconBase";
import { icon, outline, roundOutline, solid } from "./icon";
import { band, circle, mirror, outside, soften } from "./pen";

export const IconWarning = icon(
  "IconWarning",
  () => outline(`${soften("M27 5L51.5 48.5H2.5z", 3)}M27 20V35M27 39V42`),
  { marker: "IconWarning3" },
);

export const IconCloudOff = icon("IconCloudOff", () => {
  const cloud = "M14 43a10.5 10.5 0 0 1 0-21a13 13 0 0 1 25 1.5a9.8 9.8 0 0 1 2 19.5z";
  return outline(`${outside(outside(cloud, 16, 16, 4), 43, 43, 4)}M6 6L48 48`);
});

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
