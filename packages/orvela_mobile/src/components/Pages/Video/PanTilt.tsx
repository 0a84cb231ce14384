import { useColors } from "ov-components/ColorsProvider";
import { IconChevronDown, IconChevronLeft, IconChevronRight, IconChevronUp } from "ov-components/Icons";
import { VideoFeed as texts } from "ov-components/Locales/sections/orvela_mobile/pages/VideoFeed";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { ACTIVE_DARKEN_AMOUNT, useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { darken } from "ov-components/utils/colors";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";
import type { Turning } from "./VideoFeedPlayerManager";

/** Buttons that turn a camera by one step for each tap. */
export function PanTilt({ panLeft, panRight, tiltUp, tiltDown }: Turning) {
  const { OVERLAY_BACKGROUND } = useColors();
  const labels = useTexts(texts);
  return (
    <div data-component-name="PanTilt" style={{ ...styles.panel, backgroundColor: OVERLAY_BACKGROUND }}>
      <Chevron label={labels.tiltUp} onTap={tiltUp}>
        <IconChevronUp />
      </Chevron>
      <div style={styles.row}>
        <Chevron label={labels.panLeft} onTap={panLeft}>
          <IconChevronLeft />
        </Chevron>
        <Chevron label={labels.panRight} onTap={panRight}>
          <IconChevronRight />
        </Chevron>
      </div>
      <Chevron label={labels.tiltDown} onTap={tiltDown}>
        <IconChevronDown />
      </Chevron>
    </div>
  );
}

function Chevron({ label, onTap, children }: { label: string; onTap: () => unknown; children: ReactNode }) {
  const { active, tapTargetRefHandler } = useTappable({ onTap });
  return (
    <NoStyleButton
      aria-label={label}
      innerRef={tapTargetRefHandler}
      style={{ ...styles.chevron, color: active ? darken("#ffffff", ACTIVE_DARKEN_AMOUNT) : "#ffffff" }}
    >
      {children}
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  panel: {
    position: "absolute",
    top: "50%",
    right: 0,
    width: 70,
    transform: "translateY(-50%)",
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    borderRadius: `${Theme.Button.RADIUS} 0 0 ${Theme.Button.RADIUS}`,
    pointerEvents: "auto",
  },
  row: { display: "flex", justifyContent: "space-between", width: "100%" },
  chevron: { padding: "0.4em", lineHeight: 0 },
});
