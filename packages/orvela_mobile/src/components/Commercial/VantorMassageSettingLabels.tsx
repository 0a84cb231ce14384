import { IconVantorRefresh, IconVantorRemove } from "ov-components/Icons";
import type { TextsIn } from "ov-components/Locales/getTexts";
import type { VantorMassageSettingLabels as texts } from "ov-components/Locales/sections/orvela_mobile/VantorMassageSettingLabels";
import type { SettingOption } from "ov-components/SettingList";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/**
 * Adds details to the labels of the options for a thermostat's occupancy. Several options are called "Occupied" and get
 * a second line that tells how long this lasts. Options that restart or end this time get an icon.
 */
export function vantorMassageSettingLabels(
  options: SettingOption[],
  { timedOverride, untilNextEvent }: TextsIn<typeof texts>,
): SettingOption[] {
  const labels: Record<string, (label: ReactNode) => ReactNode> = {
    vantor_default_tov_timed: (label) => <TwoLines label={label} detail={timedOverride} />,
    vantor_default_tov_event: (label) => <TwoLines label={label} detail={untilNextEvent} />,
    time: (label) => <TwoLines label={label} detail={timedOverride} />,
    event: (label) => <TwoLines label={label} detail={untilNextEvent} />,
    reset: (label) => <WithIcon icon={<IconVantorRefresh />} label={label} />,
    cancel: (label) => <WithIcon icon={<IconVantorRemove />} label={label} />,
  };
  return options.map((option) => {
    const describe = labels[String(option.value)];
    return describe ? { ...option, label: describe(option.label) } : option;
  });
}

const TwoLines = ({ label, detail }: { label: ReactNode; detail: string }) => (
  <div style={styles.lines}>
    {label}
    <div style={styles.detail}>{detail}</div>
  </div>
);

const WithIcon = ({ icon, label }: { icon: ReactNode; label: ReactNode }) => (
  <div style={styles.line}>
    {icon}
    {label}
  </div>
);

const styles = prefixStyles({
  lines: { lineHeight: 1.2 },
  detail: { fontSize: "0.8em" },
  line: { display: "flex", alignItems: "center", gap: "0.5em" },
});
