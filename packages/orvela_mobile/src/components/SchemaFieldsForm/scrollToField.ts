import { FORM_ERROR_ANIMATION_DELAY } from "ov-components/FormError";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import type { RefObject } from "react";

type FieldElement = Element & { scrollIntoViewIfNeeded?: () => void };

/** Scrolls to a field. Waits for the animation of error messages, which moves the fields. */
export function scrollToField(form: RefObject<HTMLElement | null>, name: string) {
  enqueueIn(() => {
    // Escaped, since names may contain special characters, such as "user[email]".
    const field = form.current?.querySelector<FieldElement>(`[data-field-name="${CSS.escape(name)}"]`);
    if (field?.scrollIntoViewIfNeeded) field.scrollIntoViewIfNeeded();
    else field?.scrollIntoView();
  }, FORM_ERROR_ANIMATION_DELAY);
}
