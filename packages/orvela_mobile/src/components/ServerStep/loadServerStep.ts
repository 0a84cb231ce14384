import { Store } from "orvela_mobile/flux_like/store";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Schema } from "orvela_mobile/models/schema";

/** Loads the first of several forms that follow one after the other. `path` is the form's path on the server. */
export async function loadServerStep(path: string, options?: SyncOptions<BaseCollection>): Promise<Schema> {
  const step = new BaseCollection();
  step.setUrl(LocalSettings.getHost() + path);
  step.setAsEphemeral();
  await step.fetch(options);
  const schema = await step.createEditSchema();
  if (!schema.hasNextStep()) throw new Error(`The form at ${path} can't be sent anywhere`);
  return schema;
}

/** Loads the first form after the user has opened a link from an e-mail. The link's code identifies the user. */
export async function loadStepByCode(
  path: string,
  code: "resetPasswordCode" | "transferAccountCode",
): Promise<Schema> {
  // Waits until the code from the link is in the store, which happens just after the page was opened.
  await Promise.resolve();
  return loadServerStep(path, {
    method: "POST",
    contentType: "application/json",
    data: JSON.stringify({ code: Store[code] }),
  });
}
