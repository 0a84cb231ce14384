import { GonePage } from "orvela_mobile/components/Pages/GonePage";
import { useDebouncedChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { BaseModel } from "orvela_mobile/models/base_model";
import type { ReactNode } from "react";

/** As the arguments of pages name what a page is about. */
const KINDS = ["device", "building", "phone", "automation"] as const;

const MEMBERSHIP = ["add", "remove"];

/** Shows a message instead of a page about something that somebody else has deleted. */
export function SubjectGuard({ state, children }: { state: unknown; children: ReactNode }) {
  const about = findSubject(state);
  // Not at once: pages fill their lists while they are drawn.
  useDebouncedChanges(about?.subject, MEMBERSHIP, 0);
  // Whoever deletes it here waits behind a spinner, and is led on by the page.
  const isWaiting = useStore("spinnerShown");
  if (!about?.subject.isGone() || isWaiting) return children;
  return <GonePage kind={about.kind} name={about.subject.get("name")} />;
}

function findSubject(state: unknown) {
  const pageArguments = state as Partial<Record<string, unknown>> | undefined;
  const kind = KINDS.find((name) => pageArguments?.[name] instanceof BaseModel);
  return kind && { kind, subject: pageArguments?.[kind] as BaseModel<{ name?: string }> };
}
