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

/** For addresses that want to know who asks: the code came with the link that opened the app. */
export const postCode = (code: string | undefined) => ({
  method: "POST",
  contentType: "application/json",
  data: JSON.stringify({ code }),
});
