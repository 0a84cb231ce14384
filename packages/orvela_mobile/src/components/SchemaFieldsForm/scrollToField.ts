import { FORM_ERROR_ANIMATION_DELAY } from "ov-components/FormError";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import type { RefObject } from "react";

type FieldElement = Element & { scrollIntoViewIfNeeded?: () => void };

/** Waits until the errors of the form have opened, since they move the fields. */
export function scrollToField(form: RefObject<HTMLElement | null>, name: string) {
  enqueueIn(() => {
    // Servers name fields as they like: "user[email]".
    const field = form.current?.querySelector<FieldElement>(`[data-field-name="${CSS.escape(name)}"]`);
    if (field?.scrollIntoViewIfNeeded) field.scrollIntoViewIfNeeded();
    else field?.scrollIntoView();
  }, FORM_ERROR_ANIMATION_DELAY);
}
