import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { ResourceMap } from "orvela_mobile/framework/resource";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { EditableText } from "ov-components/EditableText";
import { getTexts } from "ov-components/Locales/getTexts";
import { TopBar as texts } from "ov-components/Locales/sections/orvela_mobile/TopBar";
import { useState } from "react";

interface ResourceNameEditorProps {
  /** The resource's current name. */
  initialValue: string;
  /** The URL of the resource's "self" link. */
  resourceHref?: string;
  /** Called after every edit that doesn't end with an empty name. */
  onEditEnd?: (name: string) => void;
}

/** A page title that is the name of a resource and can be edited. */
export function ResourceNameEditor({ initialValue, resourceHref, onEditEnd }: ResourceNameEditorProps) {
  // The text that the user is typing. The draft stays if another user renames the resource in the meantime.
  const [draft, setDraft] = useState<string>();
  const name = draft ?? initialValue;

  const reset = () => setDraft(undefined);

  const finish = () => {
    // Removes the draft, since `rename` changes the resource's own name immediately.
    reset();
    if (name === "") return;
    onEditEnd?.(name);
    if (resourceHref && name === initialValue) return;
    if (!rename(resourceHref, name)) Dispatch("SHOW_TOAST", getTexts(texts).changeNotSaved);
  };

  return (
    <EditableText
      value={name}
      inputSize={16}
      maxTextLength={32}
      maxWidth="100%"
      onChange={setDraft}
      onEditEnd={finish}
      onEditCancel={reset}
    />
  );
}

/** Renames the resource. Returns false if that isn't possible, such as with an invalid name. */
function rename(href: string | undefined, name: string) {
  const resource = ResourceMap.findByHref(href) as BaseModel | undefined;
  if (!href || !resource) return false;
  Dispatch("RESOURCE_CHANGE_NAME_REQUEST", href, name);
  return resource.get("name") === name;
}
