import { icon, outline, solid } from "./icon";
import { band, box, circle, place } from "./pen";

export const IconChat = icon("IconChat", () =>
  outline(
    "M9 7H45a5 5 0 0 1 5 5V34a5 5 0 0 1-5 5H22A17 17 0 0 1 6 48A14 14 0 0 0 11 39H9a5 5 0 0 1-5-5V12a5 5 0 0 1 5-5z" +
      circle(16, 23, 2.5) +
      circle(27, 23, 2.5) +
      circle(38, 23, 2.5),
  ),
);

export const IconEnvelope = icon("IconEnvelope", () =>
  solid(band(`${box(3, 9, 48, 36, 2)}M4 11L27 32L50 11`, 2)),
);

export const IconPhone = icon("IconPhone", () => {
  const keys = [32, 38.5, 45].flatMap((y) => [20, 27, 34].map((x) => circle(x, y, 1)));
  return outline(`${box(13, 11, 28, 39, 3)}M17 11V4h4v7${box(18, 16, 18, 10, 1)}${keys.join("")}`);
});

export const IconTransferAccount = icon(
  "IconTransferAccount",
  () => {
    const arrow = "M0 15H46M38 7L46 15L38 23";
    return (
      <g opacity="1" fillOpacity="0" stroke="#959DA4" strokeWidth="2" strokeOpacity="1">
        <path d={arrow} />
        <path d={place(arrow, 48, 48, 1, 180)} />
      </g>
    );
  },
  { frame: "0 0 48 48" },
);

export const IconNewspaper = icon("IconNewspaper", () =>
  outline(
    `M42 14H49a2 2 0 0 1 2 2V43a5 5 0 0 1-10 0V10a2 2 0 0 0-2-2H5a2 2 0 0 0-2 2V43a5 5 0 0 0 5 5H46` +
      `M9 15H35${box(9, 21, 11, 11)}M25 22H35M25 31H35M9 38H35`,
  ),
);
