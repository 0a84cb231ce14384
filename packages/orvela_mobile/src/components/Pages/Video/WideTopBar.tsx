import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { Theme } from "ov-components/Theme";
import { useLeftInset } from "ov-components/useLeftInset";
import type { ReactNode } from "react";

/** The top bar of what fills the whole screen. It reaches out to the edges by itself, and keeps Back clear of a notch. */
export function WideTopBar({ title, iconLeft }: { title: ReactNode; iconLeft?: ReactNode }) {
  const leftInset = useLeftInset();
  return (
    <div style={{ flex: "none", margin: `0 ${Theme.Padding.SAFE_AREA_RIGHT} 0 ${leftInset}` }}>
      <CommonAppBarContainer title={title} iconLeft={iconLeft} iconRight={null} />
    </div>
  );
}
