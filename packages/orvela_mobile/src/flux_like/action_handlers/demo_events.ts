/** Stores the events of the demo mode, which has no server. */
import type { DemoModeEvent } from "orvela_mobile/flux_like/action_types";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { Automation } from "orvela_mobile/models/automation";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { Device } from "orvela_mobile/models/device";
import { Url } from "orvela_mobile/url";

const EVERY_EVENT = "_NO_FILTER_";

Dispatch.on("DEMO_MODE_EVENT", (model, description, userName = "Demo User", occurredAt) => {
  if (!Store.appState?.inDemoMode) return;
  const event = {
    device_name: model.get("name") as string,
    user_name: userName,
    description,
    occurred_at: occurredAt ?? new Date().toISOString(),
  };
  addToEventLists(event, model);
});

Dispatch.on("PARSED_DEMO_MODE_EVENT", addToEventLists);

function addToEventLists(event: DemoModeEvent, model: BaseModel) {
  const number = Url.getNumber(String(model.get("id")));
  if (Number.isNaN(number)) return;
  const filters = [EVERY_EVENT];
  if (model instanceof Device) filters.push(`device_id=${number}`);
  if (model instanceof Automation) filters.push(`automation_id=${number}`);

  const lists = { ...Store.demoModeEvents };
  for (const filter of filters) lists[filter] = [event, ...(lists[filter] ?? [])];
  setValueAtPath("demoModeEvents", lists);
}
