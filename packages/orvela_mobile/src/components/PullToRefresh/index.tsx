import { UserAgent } from "ov-components/UserAgent";
import { PullToRefreshLabelBar } from "./PullToRefreshLabelBar";
import { PullToRefreshOffstageIndicator } from "./PullToRefreshOffstageIndicator";

interface PullToRefreshProps {
  /** The scroll element whose touches count. */
  target: HTMLElement | null;
  disabled?: boolean;
  /** In pixels: how far the finger moves before the pull begins to show. */
  dragThreshold?: number;
  /** In pixels: how much farther it has to go for a refresh. */
  activationThreshold?: number;
  onActivate?: () => void;
  /** Whether the web view itself moves the content down when it is pulled at the top. */
  offstage?: boolean;
}

const CONTENT_FOLLOWS_PULL = UserAgent.isIOS();

/** Calls `onActivate` when the content is pulled down far enough and released. It only watches the touches. */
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
