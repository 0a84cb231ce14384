import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { ResourceMap } from "orvela_mobile/framework/resource";
import type { BaseModel } from "orvela_mobile/models/base_model";

Dispatch.on("RESOURCE_CHANGE_NAME_REQUEST", async (href, name) => {
  const resource = ResourceMap.findByHref(href) as BaseModel | undefined;
  if (!resource) {
    throw new Error(`RESOURCE_CHANGE_NAME_REQUEST handler couldn't find resource with href ${href}`);
  }
  const oldName = resource.get("name");
  const saving = resource.save({ name });
  if (!saving) return;
  Dispatch("SHOW_SPINNER");
  try {
    await saving;
  } catch {
    resource.set("name", oldName);
  }
  Dispatch("HIDE_SPINNER");
});
