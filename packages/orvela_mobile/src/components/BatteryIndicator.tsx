import { BatteryIndicator as texts } from "ov-components/Locales/sections/orvela_mobile/BatteryIndicator";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type BatteryProps, MinimalBatteryIndicator } from "./MinimalBatteryIndicator";

interface BatteryIndicatorProps extends BatteryProps {
  label: string;
  /** Places the indicator within the text instead of in the top left corner of its container. */
  inline?: boolean;
}

export function BatteryIndicator({ icon, level, label, inline = false, style }: BatteryIndicatorProps) {
  const { batteryLevelTemplate, unknown } = useTexts(texts);
  return (
    <div
      role="img"
      data-component-name="BatteryIndicator"
      aria-label={template(batteryLevelTemplate, { level: label === "?" ? unknown : label })}
      style={{ ...(inline ? styles.inline : styles.corner), ...style }}
    >
      <MinimalBatteryIndicator icon={icon} level={level} style={styles.icon} />
      {label}
    </div>
  );
}

const styles = prefixStyles({
  // Centres the icon vertically beside the digits of the battery level.
  icon: { verticalAlign: "-0.135em" },
  inline: { display: "inline-block", textAlign: "left" },
  corner: { position: "absolute", top: "0.25em", left: "0.25em", fontSize: "0.7em", textAlign: "left" },
});
