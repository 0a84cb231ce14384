import type { IconRecord } from "orvela_mobile/parseIconsFromServer";
import { Badge } from "ov-components/Badge";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { cloneElement, type ReactElement } from "react";

const LONGEST_GROUP = 6;

interface CountedIcon extends IconRecord {
  /** The number of equal icons that this icon represents. */
  count: number;
}

/** Limits the number of icons. With `unique`, equal icons are combined into one icon with a count. */
export function truncateAndCombineIcons(values: readonly IconRecord[], unique: boolean): CountedIcon[] {
  return (unique ? combine(values) : values.map(keepApart)).slice(0, LONGEST_GROUP);
}

function combine(values: readonly IconRecord[]): CountedIcon[] {
  const combined = new Map<string, CountedIcon>();
  for (const value of values) {
    const known = combined.get(value.key);
    if (known) known.count += 1;
    else combined.set(value.key, { ...value, count: 1 });
  }
  return [...combined.values()];
}

const keepApart = (value: IconRecord, position: number): CountedIcon => ({
  ...value,
  key: `${value.key}${position}`,
  count: 1,
});

export const isThermostat = ({ name }: IconRecord) => name === "thermostat";

interface IconGroupProps {
  values: readonly IconRecord[] | undefined;
  unique?: boolean;
  disableBadges?: boolean;
  /** The style of the group. A single icon has the size of the text. */
  style?: StylesObject;
  className?: string;
}

/** Shows up to six icons in a compact group. Their size depends on their number. */
export function IconGroup({
  values = [],
  unique = true,
  disableBadges = false,
  style,
  className,
}: IconGroupProps) {
  if (values.length === 0) return null;
  const icons = truncateAndCombineIcons(values, unique);
  const size = chooseSize(icons.length);
  const isInColumns = icons.length > 2 && icons.length % 2 === 0 && icons.some(isThermostat);

  return (
    <div
      data-component-name="IconGroup"
      className={className}
      aria-hidden={values.length > 1}
      style={{ ...styles.group, ...style }}
    >
      {icons.map((icon) => {
        // Makes icons of thermostats wider, since they also show the temperature. Icons in columns all get the same
        // width.
        const width = isInColumns || isThermostat(icon) ? "1.5em" : "1em";
        const element = restyle(icon.element, { ...size, width, lineHeight: 0 });
        return (
          <div key={icon.key} style={styles.holder}>
            {element}
            {icon.count > 1 && !disableBadges && (
              <Badge
                style={{
                  ...styles.badge,
                  ...(isThermostat(icon) && styles.badgeOfThermostat),
                  ...(icons.length > 4 && styles.smallBadge),
                }}
              >
                {icon.count}
              </Badge>
            )}
          </div>
        );
      })}
    </div>
  );
}

function chooseSize(count: number): StylesObject {
  if (count === 1) return { fontSize: "1em", margin: "0.1em" };
  return { fontSize: count === 2 ? "0.7em" : count <= 4 ? "0.6em" : "0.5em", margin: "0.2em" };
}

function restyle(element: ReactElement, style: StylesObject) {
  const styled = element as ReactElement<{ style?: StylesObject }>;
  return cloneElement(styled, { style: { ...styled.props.style, ...style } });
}

const styles = prefixStyles({
  group: {
    display: "flex",
    flexWrap: "wrap",
    justifyContent: "center",
    margin: "0.1em 0",
    lineHeight: 0,
  },
  holder: { position: "relative", display: "flex" },
  badge: { fontSize: "0.6rem" },
  // Moves the badge with the count to the left, since the temperature is at the right of the icon.
  badgeOfThermostat: { top: -10, right: "auto", left: 0 },
  // Makes the badge smaller and moves it, so that it doesn't cover the temperature of a small icon.
  smallBadge: { width: "1.6em", lineHeight: "1.6em", transform: "translateX(-5px)" },
});
