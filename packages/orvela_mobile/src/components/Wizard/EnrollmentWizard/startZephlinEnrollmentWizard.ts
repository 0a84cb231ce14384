import { history } from "orvela_mobile/history";
import type { Schema } from "orvela_mobile/models/schema";
import { fetchEnrollmentDetails } from "./fetchEnrollmentDetails";

/** Enrols a device in a wizard of its own, for which the service only has the form of the chosen device. */
export function startZephlinEnrollmentWizard(schema: Schema, onWizardFinish: () => void) {
  history.push("/app/zephlin/enrollment-wizard", {
    fetchEnrollmentDetails: async () => {
      const { childSchemaLink: _, ...details } = await fetchEnrollmentDetails(schema, "device");
      return details;
    },
    onWizardFinish,
  });
}
