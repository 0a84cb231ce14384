import type { LinkRecord } from "orvela_mobile/framework/link";
import type { Schema } from "orvela_mobile/models/schema";

interface EnrollmentDetails {
  enrollment_pin?: string;
  enrollment_status?: { polling_path: string };
  _links?: Record<string, LinkRecord | LinkRecord[]>;
}

/**
 * Requests the data for enrolling a device, including the PIN with which the device will identify itself. `kind` is
 * used in error messages.
 */
export async function fetchEnrollmentDetails(schema: Schema, kind: "thermostat" | "device") {
  await schema.fetchDetails();
  const { enrollment_pin, enrollment_status, _links } = schema.attributes as EnrollmentDetails;
  if (!enrollment_pin) throw new Error(`Orvela did not provide an enrollment pin for the ${kind}`);
  if (!enrollment_status) throw new Error("Orvela did not provide an enrollment status uid");
  const findLink = (relation: string): LinkRecord | null => [_links?.[relation]].flat()[0] ?? null;
  return {
    pin: enrollment_pin,
    statusUrl: enrollment_status.polling_path,
    cancelLink: findLink("cancel"),
    childSchemaLink: findLink("child-schema"),
  };
}
