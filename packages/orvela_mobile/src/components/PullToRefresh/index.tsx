import { UserAgent } from "ov-components/UserAgent";
import { PullToRefreshLabelBar } from "./PullToRefreshLabelBar";
import { PullToRefreshOffstageIndicator } from "./PullToRefreshOffstageIndicator";

interface PullToRefreshProps {
  /** The element that is scrolled. */
  target: HTMLElement | null;
  disabled?: boolean;
  /** How far the finger has to move before the pull is shown, in pixels. */
  dragThreshold?: number;
  /** How far the finger has to move beyond `dragThreshold` for a refresh, in pixels. */
  activationThreshold?: number;
  onActivate?: () => void;
  /** Whether the web view itself moves the content down during a pull (overscrolling). */
  offstage?: boolean;
}

const CONTENT_FOLLOWS_PULL = UserAgent.isIOS();

/** Calls `onActivate` when the user pulls the content down far enough and releases it. */
export function PullToRefresh({
  dragThreshold = 20,
  activationThreshold = 50,
  disabled = false,
  offstage = CONTENT_FOLLOWS_PULL,
  ...props
}: PullToRefreshProps) {
  const shared = { ...props, disabled, activationThreshold };
  if (offstage) return <PullToRefreshOffstageIndicator {...shared} />;
  return <PullToRefreshLabelBar {...shared} dragThreshold={dragThreshold} />;
}
