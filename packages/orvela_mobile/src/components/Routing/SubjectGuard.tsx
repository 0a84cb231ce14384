import { GonePage } from "orvela_mobile/components/Pages/GonePage";
import { useDebouncedChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { BaseModel } from "orvela_mobile/models/base_model";
import type { ReactNode } from "react";

/** The names of the page arguments that hold the page's subject. */
const KINDS = ["device", "building", "phone", "automation"] as const;

const MEMBERSHIP = ["add", "remove"];

/** Replaces the page of a deleted resource by a message. */
export function SubjectGuard({ state, children }: { state: unknown; children: ReactNode }) {
  const about = findSubject(state);
  // Renders again after the resource was added or removed. Debounced, since some pages fill lists during rendering.
  useDebouncedChanges(about?.subject, MEMBERSHIP, 0);
  // Doesn't show the message while there is a spinner, since this user may be deleting the resource. The page then
  // navigates by itself.
  const isWaiting = useStore("spinnerShown");
  if (!about?.subject.isGone() || isWaiting) return children;
  return <GonePage kind={about.kind} name={about.subject.get("name")} />;
}

function findSubject(state: unknown) {
  const pageArguments = state as Partial<Record<string, unknown>> | undefined;
  const kind = KINDS.find((name) => pageArguments?.[name] instanceof BaseModel);
  return kind && { kind, subject: pageArguments?.[kind] as BaseModel<{ name?: string }> };
}
