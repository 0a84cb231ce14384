import { useColors } from "ov-components/ColorsProvider";
import {
  IconCircleGradient,
  IconFire,
  IconSnowflake,
  IconThinnerChevronDown,
  IconThinnerChevronUp,
} from "ov-components/Icons";
import { ThermostatArrowControls as texts } from "ov-components/Locales/sections/ov_components/ThermostatArrowControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { Temperature } from "ov-components/Temperature";
import type { SetpointKind } from "ov-components/Thermostat/setpoints";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** The width of the control in pixels. */
export const ARROW_CONTROL_WIDTH = 110;

interface SingleArrowControlProps {
  kind: SetpointKind;
  value: number;
  onUp: () => void;
  onDown: () => void;
}

/** A setpoint in a coloured ring, with an arrow above and below to change it. */
export function SingleArrowControl({ kind, value, onUp, onDown }: SingleArrowControlProps) {
  const colors = useColors();
  const words = useTexts(texts);
  const look =
    kind === "heat"
      ? {
          up: words.increaseHeat,
          down: words.decreaseHeat,
          icon: <IconFire />,
          ring: { colorTop: colors.HEAT_GRADIENT_TOP, colorBottom: colors.HEAT_GRADIENT_BOTTOM },
        }
      : {
          up: words.increaseCool,
          down: words.decreaseCool,
          icon: <IconSnowflake />,
          ring: { colorTop: colors.COOL_GRADIENT_TOP, colorBottom: colors.COOL_GRADIENT_BOTTOM },
        };

  return (
    <div
      data-component-name="SingleArrowControl"
      data-label={`${kind}-setpoint`}
      style={{ ...styles.column, color: colors.COOL }}
    >
      <NoStyleButton aria-label={look.up} onTap={onUp} style={styles.arrow}>
        <IconThinnerChevronUp />
      </NoStyleButton>
      <div style={styles.gauge}>
        <IconCircleGradient {...look.ring} style={styles.ring} />
        <div style={styles.icon}>{look.icon}</div>
        <Temperature temperature={value} bold fontSize={32} style={styles.value} />
      </div>
      <NoStyleButton aria-label={look.down} onTap={onDown} style={styles.arrow}>
        <IconThinnerChevronDown />
      </NoStyleButton>
    </div>
  );
}

const styles = prefixStyles({
  column: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    width: ARROW_CONTROL_WIDTH,
    height: 210,
    userSelect: "none",
  },
  arrow: { flex: "none", width: 52, height: 52, borderRadius: "50%", fontSize: 32, cursor: "pointer" },
  gauge: {
    position: "relative",
    display: "flex",
    flex: "none",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    width: 98,
    height: 98,
  },
  ring: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
  icon: { fontSize: 18, lineHeight: 1 },
  value: { lineHeight: 1.1 },
});
