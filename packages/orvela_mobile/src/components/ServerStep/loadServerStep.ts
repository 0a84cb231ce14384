import { Store } from "orvela_mobile/flux_like/store";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Schema } from "orvela_mobile/models/schema";

/** The first form of a flow, which waits at an address that the app knows by itself. */
export async function loadServerStep(path: string, options?: SyncOptions<BaseCollection>): Promise<Schema> {
  const step = new BaseCollection();
  step.setUrl(LocalSettings.getHost() + path);
  step.setAsEphemeral();
  await step.fetch(options);
  const schema = await step.createEditSchema();
  if (!schema.hasNextStep()) throw new Error(`The form at ${path} can't be sent anywhere`);
  return schema;
}

/** The same for a flow that begins with a link from an e-mail, whose code says whom it is for. */
export async function loadStepByCode(
  path: string,
  code: "resetPasswordCode" | "transferAccountCode",
): Promise<Schema> {
  // The page is opened a moment before its code is known.
  await Promise.resolve();
  return loadServerStep(path, {
    method: "POST",
    contentType: "application/json",
    data: JSON.stringify({ code: Store[code] }),
  });
}
