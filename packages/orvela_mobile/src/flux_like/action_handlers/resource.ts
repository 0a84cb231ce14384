import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { ResourceMap } from "orvela_mobile/framework/resource";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";

/** How long a click takes at most, in milliseconds. The spinner only appears after this time. */
const LONGEST_CLICK = 400;

Dispatch.on("RESOURCE_CHANGE_NAME_REQUEST", (href, name) => {
  const resource = ResourceMap.findByHref(href) as BaseModel | undefined;
  if (!resource) {
    throw new Error(`RESOURCE_CHANGE_NAME_REQUEST handler couldn't find resource with href ${href}`);
  }
  const saving = resource.save({ name });
  if (!saving) return;
  const stopWaiting = showSpinnerWhenSlow();
  saving.then(stopWaiting, stopWaiting);
});

/**
 * Shows the spinner after a delay. If the user presses a button while editing a name, the name is saved at once. A
 * spinner that covered the button before the finger is lifted would prevent the click.
 */
function showSpinnerWhenSlow() {
  let isShown = false;
  const timer = enqueueIn(() => {
    isShown = true;
    Dispatch("SHOW_SPINNER");
  }, LONGEST_CLICK);
  return () => {
    cancelEnqueued(timer);
    if (isShown) Dispatch("HIDE_SPINNER");
  };
}
