import { IconThermostat } from "ov-components/Icons";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** The title of a settings page of a thermostat. */
export function ThermostatTitle({ children }: { children: string }) {
  return (
    <div style={styles.title}>
      <IconThermostat style={styles.icon} />
      {children}
    </div>
  );
}

const styles = prefixStyles({
  title: { display: "flex", alignItems: "center" },
  icon: { fontSize: "2em" },
});
