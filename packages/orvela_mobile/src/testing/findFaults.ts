/** Checks the accessibility of the visible page against the rules of WCAG A and AA. */
import axe from "axe-core";
import { sleep } from "ov-components/utils/sleep";

interface Finding {
  rule: string;
  isFault: boolean;
  /** The colours of a text and its background, as computed from the style sheets. */
  colors?: { fgColor: string; bgColor: string; expectedContrastRatio: string };
}

/**
 * Finds the accessibility faults of the page in light mode. Lists each broken rule, and each pair of colours with too
 * little contrast, once.
 */
export async function findFaultsInLight() {
  const faults = (await audit()).filter(({ isFault }) => isFault);
  return listOnce(
    faults.map(({ rule, colors }) => (colors ? `${colors.fgColor} on ${colors.bgColor}` : rule)),
  );
}

/**
 * Finds the accessibility faults of the page in dark mode. Since the audit ignores the CSS filter that makes the page
 * dark, the contrasts are computed again with inverted colours.
 */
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
  // Waits for elements that fade in, since their colours aren't final yet.
  await sleep(400);
  const { violations, passes } = await axe.run({
    runOnly: ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa", "wcag22aa"],
    // Turns off the rule that scrolling elements must be focusable, since a scrolling page can only be focused after
    // the first key press.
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

/** Applies the filter "invert(100%) hue-rotate(180deg)" to a colour. */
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
