import { GonePage } from "orvela_mobile/components/Pages/GonePage";
import { useDebouncedChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { BaseModel } from "orvela_mobile/models/base_model";
import type { ReactNode } from "react";

/** The names of the page arguments that contain the resource that a page is about. */
const KINDS = ["device", "building", "phone", "automation"] as const;

const MEMBERSHIP = ["add", "remove"];

/** Replaces the page of a deleted resource by a message. */
export function SubjectGuard({ state, children }: { state: unknown; children: ReactNode }) {
  const about = findSubject(state);
  // Renders again after the page's resource was deleted. Debounced, since some pages fill lists during rendering.
  useDebouncedChanges(about?.subject, MEMBERSHIP, 0);
  // While there is a spinner, this user may be deleting the resource. The page then closes by itself and needs no
  // message that the resource was deleted.
  const isWaiting = useStore("spinnerShown");
  if (!about?.subject.isGone() || isWaiting) return children;
  return <GonePage kind={about.kind} name={about.subject.get("name")} />;
}

function findSubject(state: unknown) {
  const pageArguments = state as Partial<Record<string, unknown>> | undefined;
  const kind = KINDS.find((name) => pageArguments?.[name] instanceof BaseModel);
  return kind && { kind, subject: pageArguments?.[kind] as BaseModel<{ name?: string }> };
}
