import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import { operate } from "orvela_mobile/components/Controls/operate";
import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import type { VantorOccupancyMode } from "orvela_mobile/models/mixins/device_features";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Button } from "ov-components/Button";
import {
  IconVantorOccupied,
  IconVantorRefresh,
  IconVantorRemove,
  IconVantorUnoccupied,
} from "ov-components/Icons";
import { VantorOccupancyModeExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/VantorOccupancyModeExtra";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ExtraProps } from "./ExtraProps";
import { formatRemainingTime } from "./remainingTime";

const TIMED_OVERRIDE = 1;

/**
 * The section that shows whether the rooms are occupied. If the user has overridden the schedule, it also shows for
 * how long.
 */
export function VantorOccupancyModeExtra({
  model,
  ...callbacks
}: ExtraProps<DeviceWith<typeof VantorOccupancyMode>>) {
  const { occupied, unoccupied } = useTexts(texts);
  const isOccupied = String(model.get("vantorOccupancyMode")?.value).toLowerCase() === "occupied";
  const isOutdated = isOutOfReach(model);
  const isOverridden =
    !isOutdated && Boolean(model.get("override_enabled")) && model.get("override_mode") === TIMED_OVERRIDE;
  const Icon = isOccupied ? IconVantorOccupied : IconVantorUnoccupied;
  return (
    <DetailsSection>
      <div style={isOverridden ? styles.panel : undefined}>
        <div
          style={{
            ...styles.occupancy,
            ...(isOverridden && styles.aboveOverride),
            ...(isOutdated && styles.outdated),
          }}
        >
          <Icon style={styles.icon} />
          {isOccupied ? occupied : unoccupied}
        </div>
        {isOverridden && <Override model={model} {...callbacks} />}
      </div>
    </DetailsSection>
  );
}

function Override(props: BusyCallbacks & { model: DeviceWith<typeof VantorOccupancyMode> }) {
  const { model } = props;
  const { occupiedTimeRemaining, restartOverride, endOverride, changingOccupancy } = useTexts(texts);
  const change = (value: "reset" | "cancel") =>
    operate(props, changingOccupancy, () => model.setOccupancyOverride(value));
  const remainingTime = formatRemainingTime({
    start: model.get("occupancy_override_start_time"),
    now: model.get("current_time"),
    hours: model.get("occupancy_override_time"),
  });
  return (
    <>
      <div style={styles.heading}>{occupiedTimeRemaining}</div>
      <div style={styles.row}>
        <span style={styles.time}>{remainingTime}</span>
        <Button
          theme="important"
          aria-label={restartOverride}
          style={styles.button}
          onTap={() => change("reset")}
        >
          <IconVantorRefresh color="white" />
        </Button>
        <Button
          theme="important"
          aria-label={endOverride}
          style={styles.button}
          onTap={() => change("cancel")}
        >
          <IconVantorRemove color="white" />
        </Button>
      </div>
    </>
  );
}

const centeredRow = { display: "flex", alignItems: "center", justifyContent: "center" };

const styles = prefixStyles({
  panel: { background: "rgb(242, 242, 242)", borderRadius: 5, paddingBottom: "0.5em" },
  occupancy: {
    ...centeredRow,
    width: "90%",
    height: "2.4em",
    marginLeft: "auto",
    marginRight: "auto",
    color: "rgb(82, 108, 127)",
  },
  outdated: { opacity: 0.4 },
  aboveOverride: { borderBottom: "1px solid #AAA", marginBottom: "0.5em" },
  icon: { fontSize: "1.5em", marginRight: "0.2em" },
  heading: { fontSize: "0.8em", fontWeight: "bold", textAlign: "center" },
  row: { ...centeredRow, gap: "0.5em" },
  time: { fontSize: "1.2em" },
  button: { width: "3em", padding: "0.3em" },
});
