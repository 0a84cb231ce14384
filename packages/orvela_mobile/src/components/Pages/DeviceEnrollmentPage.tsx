import { useChildSchema } from "orvela_mobile/components/useChildSchema";
import { EnrollmentWizard } from "orvela_mobile/components/Wizard/EnrollmentWizard";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useLocation } from "orvela_mobile/history/useLocation";

interface DeviceEnrollmentPageProps {
  /** Called at the end of the wizard. A spinner shows until the returned promise has settled. */
  onWizardFinish: () => Promise<unknown>;
}

/** The page on which a device is added to the current building. */
export function DeviceEnrollmentPage({ onWizardFinish }: DeviceEnrollmentPageProps) {
  const isChoosing = useLocation().pathname === "/app/devices/add";
  return (
    <EnrollmentWizard
      enrollablesSchema={useChildSchema("device", isChoosing)}
      onWizardFinish={() => Dispatch("RUN_PROMISE_WITH_SPINNER", onWizardFinish)}
    />
  );
}
