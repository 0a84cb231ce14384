import type { SubmitHandlerArgument } from "orvela_mobile/components/SchemaFieldsFormManager";
import { history, type OrvelaLocation } from "orvela_mobile/history";
import type { FieldValues } from "orvela_mobile/validateFields";
import { useEffect, useState } from "react";

const drafts = new WeakMap<OrvelaLocation, FieldValues>();

/**
 * What was typed at an entry of the history before, for who comes back to it. The page also gives way to a message
 * whenever the connection is lost. The form is watched by a `DraftKeeper` in it.
 */
export function useDraft() {
  const [entry] = useState(() => history.location);
  const [draft] = useState(() => drafts.get(entry));
  return { entry, draft };
}

interface DraftKeeperProps extends Pick<SubmitHandlerArgument, "getFieldValues"> {
  entry: OrvelaLocation;
}

export function DraftKeeper({ entry, getFieldValues }: DraftKeeperProps) {
  useEffect(
    () => () => {
      // A field that is empty again would complain as soon as it is shown.
      const filledIn = Object.entries(getFieldValues()).filter(([, value]) => value);
      drafts.set(entry, Object.fromEntries(filledIn));
    },
    [entry, getFieldValues],
  );
  return null;
}
