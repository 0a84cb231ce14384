import { openWithVideos } from "orvela_mobile/components/Wizard/KV508Shared/wizardVideos";
import { history } from "orvela_mobile/history";
import type { Schema } from "orvela_mobile/models/schema";
import { getTexts } from "ov-components/Locales/getTexts";
import { KV508EnrollmentWizard as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508EnrollmentWizard";
import { fetchEnrollmentDetails } from "./fetchEnrollmentDetails";

export function start508Enrollment(schema: Schema, onWizardFinish: () => void) {
  openWithVideos(getTexts(texts).preparingWizard, (videos) =>
    history.push("/app/kv508/enrollment-wizard", {
      ...videos,
      fetchEnrollmentDetails: () => fetchEnrollmentDetails(schema, "thermostat"),
      onWizardFinish,
    }),
  );
}
