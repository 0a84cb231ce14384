import { useChildSchema } from "orvela_mobile/components/useChildSchema";
import { EnrollmentWizard } from "orvela_mobile/components/Wizard/EnrollmentWizard";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";

interface DeviceEnrollmentPageProps {
  /** Shows the new device. A spinner stays until then. */
  onWizardFinish: () => Promise<unknown>;
}

/** Connects a new device to the current building. */
export function DeviceEnrollmentPage({ onWizardFinish }: DeviceEnrollmentPageProps) {
  return (
    <EnrollmentWizard
      enrollablesSchema={useChildSchema("device")}
      onWizardFinish={() => Dispatch("RUN_PROMISE_WITH_SPINNER", onWizardFinish)}
    />
  );
}
