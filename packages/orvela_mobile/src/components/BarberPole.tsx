import { useColors } from "ov-components/ColorsProvider";
import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import { prefixStyles } from "ov-components/utils/prefixStyles";

const ID = "orvela_mobile-BarberPole";

GlobalStyleSheet.preload(ID, `@keyframes ${ID} { to { background-position: 3em 0px; } }`);

interface BarberPoleProps {
  /** The progress from 0 to 1. */
  value: number;
  "aria-label"?: string;
}

/** A progress bar for slow work. Its moving stripes show that the work continues. */
export function BarberPole({ value, "aria-label": label }: BarberPoleProps) {
  const { PRIMARY, SECONDARY } = useColors();
  const stops = [PRIMARY, SECONDARY, PRIMARY, SECONDARY].flatMap((color, quarter) => [
    `${color} ${quarter * 25}%`,
    `${color} ${(quarter + 1) * 25}%`,
  ]);
  return (
    <div data-component-name="BarberPole">
      <div
        role="progressbar"
        aria-label={label}
        aria-valuenow={Math.round(Math.min(1, value) * 100)}
        style={styles.track}
      >
        <div
          style={{
            ...styles.bar,
            width: `${value * 100}%`,
            backgroundImage: `linear-gradient(45deg, ${stops})`,
          }}
        />
      </div>
    </div>
  );
}

const styles = prefixStyles({
  track: {
    overflow: "hidden",
    borderRadius: 4,
    backgroundColor: "#dbdbdb",
    boxShadow: "inset 1px 1px 1px rgba(0, 0, 0, 0.25)",
  },
  bar: {
    height: "1.75em",
    backgroundSize: "3em 3em",
    animation: `${ID} 1s linear infinite`,
    transition: "width 200ms",
  },
});
