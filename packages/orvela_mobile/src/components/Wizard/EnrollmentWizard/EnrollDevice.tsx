import { commitForm } from "orvela_mobile/components/commitForm";
import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import { usePageForm } from "orvela_mobile/components/usePageForm";
import { WizardStepWrapper } from "orvela_mobile/components/Wizard/WizardStepWrapper";
import { Store } from "orvela_mobile/flux_like/store";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { Enrollable } from "orvela_mobile/models/enrollable";
import type { Schema } from "orvela_mobile/models/schema";
import { Button } from "ov-components/Button";
import { EnrollDevice as texts } from "ov-components/Locales/sections/orvela_mobile/EnrollmentWizard/EnrollDevice";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";

interface EnrollDeviceProps {
  /** The form for the kind of device that the user has chosen. */
  enrollableSchema: Schema;
  showNextStep: (enrollable: Enrollable) => void;
}

/** The step with the form of a new device. The server replies with a code that has to be entered at the device. */
export function EnrollDevice({ enrollableSchema, showNextStep }: EnrollDeviceProps) {
  const words = useTexts(texts);
  const { form, showRefusal } = usePageForm();
  const runOnce = useRunOnce();
  const building = Store.appState?.currentLocation ?? Store.session?.get("locations").at(0);
  const image = enrollableSchema.get("image") as string | undefined;

  function getCode() {
    if (!form.current?.prepareSubmit()) return;
    runOnce(commit);
  }

  async function commit() {
    const isStillHere = rememberPlace();
    const reply = await commitForm(enrollableSchema, showRefusal);
    if (!reply) return;
    const enrollable = new Enrollable({ ...reply, title: enrollableSchema.get("title") }, { parse: true });
    if (isStillHere()) showNextStep(enrollable);
    else enrollable.cancelEnrollment().catch(() => {});
  }

  return (
    <WizardStepWrapper addButtonPadding>
      <p>{template(words.getCodeDescriptionTemplate, { buildingName: building?.get("name") ?? "" })}</p>
      <Button theme="important" onTap={getCode}>
        {words.getCodeButton}
      </Button>
      <p>{words.otherBuildingDescription}</p>
      <Button theme="important" onTap={showBuildings}>
        {words.buildingDashboardButton}
      </Button>
      <div style={{ marginTop: "1em" }}>
        <SchemaForm ref={form} schema={enrollableSchema} onEnterPressed={getCode} />
      </div>
      {image && <img src={image} alt="" style={{ maxWidth: "100%" }} />}
    </WizardStepWrapper>
  );
}

/**
 * Opens the home page. If the account has several buildings, the page lists them, so that the user can choose another
 * one.
 */
function showBuildings() {
  if (Store.session?.hasMultipleLocations()) Store.appState?.resetCurrentLocation();
  clearHistoryAndPush("/app/home");
}
