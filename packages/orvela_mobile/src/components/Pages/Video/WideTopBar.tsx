import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { Theme } from "ov-components/Theme";
import { useLeftInset } from "ov-components/useLeftInset";
import type { ReactNode } from "react";

/**
 * The top bar of a full-screen page. The bar reaches the edges of the screen, but its back button stays beside the
 * notch.
 */
export function WideTopBar({ title, iconLeft }: { title: ReactNode; iconLeft?: ReactNode }) {
  const leftInset = useLeftInset();
  return (
    <div style={{ flex: "none", margin: `0 ${Theme.Padding.SAFE_AREA_RIGHT} 0 ${leftInset}` }}>
      <CommonAppBarContainer title={title} iconLeft={iconLeft} iconRight={null} />
    </div>
  );
}
