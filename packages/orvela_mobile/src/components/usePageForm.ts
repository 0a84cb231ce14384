import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { FieldErrors } from "orvela_mobile/serverFieldErrors";
import { useEffect, useRef, useState } from "react";
import { tellRefusal } from "./commitForm";
import type { SubmittableForm } from "./SubmittableForm";

/**
 * Returns the `ref` for a page's form and a function that shows the server's errors in the form. Errors that arrive
 * during a lost connection are shown afterwards. If the user has left the page, errors are shown as toasts.
 */
export function usePageForm() {
  const form = useRef<SubmittableForm>(null);
  const [refusal, setRefusal] = usePageState<FieldErrors | undefined>("refusal", () => undefined);
  const [isStillHere] = useState(rememberPlace);
  useEffect(() => {
    if (!refusal) return;
    form.current?.setServerErrors(refusal);
    setRefusal(undefined);
  }, [refusal, setRefusal]);

  const showRefusal = (errors: FieldErrors) => (isStillHere() ? setRefusal(errors) : tellRefusal(errors));
  return { form, showRefusal };
}
