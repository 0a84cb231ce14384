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
  /** The address that the resource names as its own. */
  resourceHref?: string;
  /** Told of every edit that leaves a name. */
  onEditEnd?: (name: string) => void;
}

/** The title of a page that names a resource, and a way to rename it. */
export function ResourceNameEditor({ initialValue, resourceHref, onEditEnd }: ResourceNameEditorProps) {
  // What is being typed stays, whoever else renames the resource meanwhile.
  const [draft, setDraft] = useState<string>();
  const name = draft ?? initialValue;

  const reset = () => setDraft(undefined);

  const finish = () => {
    // Once it is accepted, the new name comes back as the resource's own.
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

/** Whether the resource took the name; it refuses one that its own rules forbid. */
function rename(href: string | undefined, name: string) {
  const resource = ResourceMap.findByHref(href) as BaseModel | undefined;
  if (!href || !resource) return false;
  Dispatch("RESOURCE_CHANGE_NAME_REQUEST", href, name);
  return resource.get("name") === name;
}
