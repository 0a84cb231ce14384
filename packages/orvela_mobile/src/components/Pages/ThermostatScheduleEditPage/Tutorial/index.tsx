import { Button } from "ov-components/Button";
import { DialogBackground } from "ov-components/Dialog/DialogBackground";
import { Gifv } from "ov-components/Gifv";
import { ScheduleTutorial as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ScheduleTutorial";
import { useTexts } from "ov-components/Locales/useTexts";
import { MountOnBody } from "ov-components/MountOnBody";
import { PagerDots } from "ov-components/PagerDots";
import { PanPager } from "ov-components/PanPager";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";
import { BlurRoot } from "./BlurRoot";
import { type Step, steps } from "./steps";
import { TurningTablet } from "./TurningTablet";
import { useIsPortrait } from "./useIsPortrait";

const LAST = steps.length - 1;

/** The tutorial that explains the gestures for editing a schedule. */
export function Tutorial({ onDone }: { onDone: () => void }) {
  return (
    <MountOnBody covers="older">
      <Layer onDone={onDone} />
    </MountOnBody>
  );
}

function Layer({ onDone }: { onDone: () => void }) {
  const [currentPageIndex, setCurrentPageIndex] = useState(0);
  const advance = () => setCurrentPageIndex((index) => Math.min(index + 1, LAST));
  return (
    <div data-component-name="Tutorial">
      <BlurRoot />
      <DialogBackground open />
      <div style={styles.screen}>
        <PanPager
          selectedIndex={currentPageIndex}
          onRequestNewSelectedIndex={setCurrentPageIndex}
          pages={steps.map((step, index) => (
            <StepPage
              key={step.caption}
              {...step}
              isPlaying={index === currentPageIndex}
              onNext={index < LAST ? advance : undefined}
              onDone={onDone}
            />
          ))}
        />
        <div style={styles.dots}>
          <PagerDots
            length={steps.length}
            selectedIndex={currentPageIndex}
            onDotTapped={setCurrentPageIndex}
          />
        </div>
      </div>
    </div>
  );
}

interface StepPageProps extends Step {
  isPlaying: boolean;
  /** Opens the next step of the tutorial. Undefined for the final step. */
  onNext?: () => void;
  onDone: () => void;
}

function StepPage({ caption, clip, aspectRatio, isPlaying, onNext, onDone }: StepPageProps) {
  const words = useTexts(texts);
  const isPortrait = useIsPortrait();
  return (
    <div style={isPortrait ? styles.portrait : styles.landscape}>
      {clip ? (
        <Gifv
          src={clip}
          playing={isPlaying}
          style={{ aspectRatio, ...(isPortrait ? styles.clip : styles.wideClip) }}
        />
      ) : (
        <TurningTablet />
      )}
      <div style={styles.words}>
        <p>{words[caption]}</p>
        <div style={styles.buttons}>
          {onNext && (
            <Button full theme="light" onTap={onNext}>
              {words.next}
            </Button>
          )}
          <Button full theme="light" onTap={onDone}>
            {onNext ? words.skipIntro : words.done}
          </Button>
        </div>
      </div>
    </div>
  );
}

const styles = prefixStyles({
  screen: {
    position: "fixed",
    top: 0,
    left: 0,
    zIndex: Theme.zIndexLayers.POPUP + 1,
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    width: "100%",
    height: "100%",
    overflow: "hidden",
    color: "white",
    textAlign: "center",
    filter: Theme.TRUE_COLORS,
  },
  dots: { width: "100%", maxWidth: "16em", margin: "0.5em 0" },
  portrait: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    flex: "1 1 auto",
    maxWidth: "16em",
    margin: "0 auto",
  },
  landscape: {
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    flex: "1 1 auto",
    gap: "1em",
    maxWidth: "32em",
    margin: "0 auto",
  },
  clip: { width: "100%", maxHeight: "60vh" },
  wideClip: { width: "50%", maxHeight: "75vh" },
  words: { flex: "none", maxWidth: "16em" },
  buttons: { display: "flex", flexDirection: "column", gap: "0.5em", maxWidth: "8em", margin: "0 auto" },
});
