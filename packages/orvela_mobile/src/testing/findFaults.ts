/** What keeps people with a disability from using the page that is shown, by the rules of WCAG A and AA. */
import axe from "axe-core";
import { sleep } from "ov-components/utils/sleep";

interface Finding {
  rule: string;
  isFault: boolean;
  /** Of a text, as the style sheets have them. */
  colors?: { fgColor: string; bgColor: string; expectedContrastRatio: string };
}

/** Each kind of fault once: the broken rule, or the two colours that are too much alike. */
export async function findFaultsInLight() {
  const faults = (await audit()).filter(({ isFault }) => isFault);
  return listOnce(
    faults.map(({ rule, colors }) => (colors ? `${colors.fgColor} on ${colors.bgColor}` : rule)),
  );
}

/** The filter that darkens the screen changes the contrasts, and the audit doesn't see it. */
export async function findFaultsInDark() {
  const findings = await audit();
  return listOnce(
    findings.flatMap(({ rule, isFault, colors }) => {
      if (!colors) return isFault ? rule : [];
      const [text, ground] = [colors.fgColor, colors.bgColor].map(readHex).map(invert);
      const isLegible = getContrast(text, ground) >= Number.parseFloat(colors.expectedContrastRatio);
      return isLegible ? [] : `${colors.fgColor} on ${colors.bgColor}`;
    }),
  );
}

async function audit(): Promise<Finding[]> {
  // What still fades in has other colours.
  await sleep(400);
  const { violations, passes } = await axe.run({
    runOnly: ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa", "wcag22aa"],
    // A page takes the focus with the first key that scrolls, which the audit doesn't press.
    rules: { "scrollable-region-focusable": { enabled: false } },
  });
  const list = (results: typeof violations, isFault: boolean) =>
    results.flatMap(({ id, nodes }) =>
      nodes.map(({ any }) => ({
        rule: id,
        isFault,
        colors: id === "color-contrast" ? any[0].data : undefined,
      })),
    );
  return [...list(violations, true), ...list(passes, false)];
}

const listOnce = (faults: string[]) => [...new Set(faults)].sort();

type Color = number[];

const readHex = (color: string): Color =>
  [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));

/** What the filter "invert(100%) hue-rotate(180deg)" makes of a colour. */
export function invert(color: Color): Color {
  const inverted = color.map((channel) => 255 - channel);
  const [red, green, blue] = inverted;
  const gray = 0.213 * red + 0.715 * green + 0.072 * blue;
  return inverted.map((channel) => Math.min(255, Math.max(0, 2 * gray - channel)));
}

export function getContrast(one: Color, other: Color): number {
  const [dark, light] = [one, other].map(getLuminance).sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

function getLuminance(color: Color): number {
  const [red, green, blue] = color.map((channel) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
