import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { VantorOccupancyMode } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Button } from "ov-components/Button";
import { useTexts } from "ov-components/ContextWrappers/UserLanguageContext";
import {
  IconVantorOccupied,
  IconVantorRefresh,
  IconVantorRemove,
  IconVantorUnoccupied,
} from "ov-components/Icons";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ExtraProps } from "./ExtraProps";
import { formatRemainingTime } from "./remainingTime";

const TIMED_OVERRIDE = 1;

/** Whether the rooms count as occupied, and for how long when somebody has set that by hand. */
export function VantorOccupancyModeExtra({ model }: ExtraProps) {
  const texts = useTexts().orvela_mobile.VantorOccupancyModeExtra;
  if (!model.hasFeature(VantorOccupancyMode)) return null;
  const isOccupied = model.get("vantorOccupancyMode")?.value?.toLowerCase() === "occupied";
  const isOverridden =
    Boolean(model.get("override_enabled")) && model.get("override_mode") === TIMED_OVERRIDE;
  const Icon = isOccupied ? IconVantorOccupied : IconVantorUnoccupied;
  return (
    <DetailsSection>
      <div style={isOverridden ? styles.panel : undefined}>
        <div style={{ ...styles.occupancy, ...(isOverridden && styles.aboveOverride) }}>
          <Icon style={styles.icon} />
          {isOccupied ? texts.occupied : texts.unoccupied}
        </div>
        {isOverridden && <Override model={model} />}
      </div>
    </DetailsSection>
  );
}

function Override({ model }: { model: DeviceWith<typeof VantorOccupancyMode> }) {
  const texts = useTexts().orvela_mobile.VantorOccupancyModeExtra;
  const remainingTime = formatRemainingTime({
    start: model.get("occupancy_override_start_time"),
    now: model.get("current_time"),
    hours: model.get("occupancy_override_time"),
  });
  return (
    <>
      <div style={styles.heading}>{texts.occupiedTimeRemaining}</div>
      <div style={styles.row}>
        <span style={styles.time}>{remainingTime}</span>
        <Button
          theme="important"
          aria-label={texts.restartOverride}
          style={styles.button}
          onTap={() => model.setOccupancyOverride("reset")}
        >
          <IconVantorRefresh color="white" />
        </Button>
        <Button
          theme="important"
          aria-label={texts.endOverride}
          style={styles.button}
          onTap={() => model.setOccupancyOverride("cancel")}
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
  occupancy: { ...centeredRow, width: "90%", height: "2.4em", margin: "0 auto", color: "rgb(82, 108, 127)" },
  aboveOverride: { borderBottom: "1px solid #AAA", marginBottom: "0.5em" },
  icon: { fontSize: "1.5em", marginRight: "0.2em" },
  heading: { fontSize: "0.8em", fontWeight: "bold", textAlign: "center" },
  row: { ...centeredRow, gap: "0.5em" },
  time: { fontSize: "1.2em" },
  button: { width: "3em", padding: "0.3em" },
});
