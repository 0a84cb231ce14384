import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { FieldErrors } from "orvela_mobile/serverFieldErrors";
import { useEffect, useRef, useState } from "react";
import { tellRefusal } from "./commitForm";
import type { SubmittableForm } from "./SubmittableForm";

/**
 * The form of a page, and how to show what the server refuses in it. That may come while the page is covered, or after
 * the user has left it.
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
