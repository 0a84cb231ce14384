import { history } from "orvela_mobile/history";
import type { Schema } from "orvela_mobile/models/schema";
import { fetchEnrollmentDetails } from "./fetchEnrollmentDetails";

export function startZephlinEnrollmentWizard(schema: Schema, onWizardFinish: () => void) {
  history.push("/app/zephlin/enrollment-wizard", {
    fetchEnrollmentDetails: async () => {
      const { childSchemaLink: _, ...details } = await fetchEnrollmentDetails(schema, "device");
      return details;
    },
    onWizardFinish,
  });
}
