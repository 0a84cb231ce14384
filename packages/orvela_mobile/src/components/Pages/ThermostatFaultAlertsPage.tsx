import { ThermostatAlertPageFrame } from "orvela_mobile/components/PageFrame/ThermostatAlertPageFrame";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { Device } from "orvela_mobile/models/device";
import { ThermostatAlertsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatAlertsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { type CommercialThermostat, VantorRecordLoader } from "./VantorRecordLoader";

/** The page for alerts about failed sensors of a thermostat. */
export function ThermostatFaultAlertsPage({ model }: { model: Device }) {
  return (
    <VantorRecordLoader model={model} record="sensor_fault_enabled">
      {(thermostat) => <FaultAlert thermostat={thermostat} />}
    </VantorRecordLoader>
  );
}

function FaultAlert({ thermostat }: { thermostat: CommercialThermostat }) {
  const { faultAlert, faultsEnabled } = useTexts(texts);
  const [isEnabled, setEnabled] = usePageState("isEnabled", () =>
    Boolean(thermostat.get("sensor_fault_enabled")),
  );
  return (
    <ThermostatAlertPageFrame
      thermostat={thermostat}
      title={faultAlert}
      name="faultAlerts"
      label={faultsEnabled}
      isEnabled={isEnabled}
      onToggle={setEnabled}
      save={(identifiers) =>
        identifiers
          ? thermostat.setGroupSensorFaultAlert(identifiers, isEnabled)
          : thermostat.setSensorFaultAlert(isEnabled)
      }
    />
  );
}
