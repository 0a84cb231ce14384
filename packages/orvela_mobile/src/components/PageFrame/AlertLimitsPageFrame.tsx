import {
  ThermostatAlertPageFrame,
  type ThermostatAlertPageFrameProps,
} from "orvela_mobile/components/PageFrame/ThermostatAlertPageFrame";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { usePageState } from "orvela_mobile/history/usePageState";
import { Thermostat } from "orvela_mobile/models/mixins/device_features";
import type { AlertLimits } from "orvela_mobile/models/mixins/device_features/vantor";
import { ThermostatAlertsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatAlertsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { type AlertLimitRanges, ThermostatAlertControls } from "ov-components/ThermostatAlertControls";

interface LimitedAlert extends AlertLimits {
  alertEnabled: boolean;
}

interface AlertLimitsPageFrameProps
  extends Omit<ThermostatAlertPageFrameProps, "check" | "isEnabled" | "onToggle" | "save"> {
  /** The saved settings of the alert. */
  alert: LimitedAlert;
  ranges: AlertLimitRanges;
  unit?: string;
  /** By how much a tap changes a limit. The default is the thermostat's increment for setpoints. */
  step?: number;
  language: { alertHigh: string; alertLow: string };
  save: (alert: LimitedAlert, identifiers?: string[]) => Promise<unknown>;
}

/** The frame of a page for an alert that is sent when a value exceeds its limits. */
export function AlertLimitsPageFrame(props: AlertLimitsPageFrameProps) {
  const { alert: savedAlert, ranges, unit = "°", step, language, save, ...page } = props;
  const { thermostat } = page;
  const words = useTexts(texts);
  const [alert, setAlert] = usePageState("alert", () => savedAlert);
  const change = (changes: Partial<LimitedAlert>) => setAlert({ ...alert, ...changes });
  const increment = thermostat.hasFeature(Thermostat) ? thermostat.get("setpoint_increment") : undefined;

  function checkLimits() {
    // Accepts all limits if the ranges of the high and the low limit don't overlap, since the high limit then can't
    // be below the low limit.
    if (ranges.alertLowMax <= ranges.alertHighMin || alert.alertHigh > alert.alertLow) return true;
    const areSame = alert.alertHigh === alert.alertLow;
    Dispatch("SHOW_TOAST", areSame ? words.highLowAlertError1 : words.highLowAlertError2);
    return false;
  }

  return (
    <ThermostatAlertPageFrame
      {...page}
      isEnabled={alert.alertEnabled}
      onToggle={(alertEnabled) => change({ alertEnabled })}
      check={checkLimits}
      save={(identifiers) => save(alert, identifiers)}
    >
      <ThermostatAlertControls
        {...ranges}
        alertHighValue={alert.alertHigh}
        alertLowValue={alert.alertLow}
        setpointIncrement={step ?? increment ?? 1}
        unit={unit}
        language={language}
        onHighValue={(alertHigh) => change({ alertHigh })}
        onLowValue={(alertLow) => change({ alertLow })}
      />
    </ThermostatAlertPageFrame>
  );
}
