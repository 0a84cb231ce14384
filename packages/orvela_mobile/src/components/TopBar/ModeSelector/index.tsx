import { useChanges, useListChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { AppBarIconWrapper } from "ov-components/AppBar";
import { IconHomeMode, iconFromAPIName } from "ov-components/Icons";
import { ModeSelector as texts } from "ov-components/Locales/sections/orvela_mobile/ModeSelector";
import { useTexts } from "ov-components/Locales/useTexts";
import { Popover } from "ov-components/Popover";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useRef, useState } from "react";
import { ModeList } from "./ModeList";

/** Shows the current mode of the building, such as "Away", and lets the user change it. */
export function ModeSelector() {
  const { houseMode } = useTexts(texts);
  const location = useStore("appState.currentLocation");
  useChanges(location, "change:modes");
  const modes = location?.get("modes");
  useListChanges(modes);
  const [isOpen, setIsOpen] = useState(false);
  const button = useRef<HTMLButtonElement>(null);
  if (!modes?.length) return null;

  const Icon = iconFromAPIName(modes.getActiveMode()?.get("icon") ?? "") ?? IconHomeMode;
  const close = () => setIsOpen(false);

  return (
    <>
      <AppBarIconWrapper
        name="ModeSelector"
        aria-label={houseMode}
        aria-expanded={isOpen}
        innerRef={button}
        onTap={() => setIsOpen(true)}
      >
        <Icon />
      </AppBarIconWrapper>
      <Popover
        open={isOpen}
        onRequestClose={close}
        arrowPosition="topRight"
        getTargetRect={() => button.current?.getBoundingClientRect() ?? null}
      >
        <div style={styles.panel}>
          <ModeList modesCollection={modes} onFinished={close} />
        </div>
      </Popover>
    </>
  );
}

const styles = prefixStyles({
  panel: {
    display: "flex",
    position: "relative",
    right: "0.25em",
    width: "14em",
    maxWidth: "75vw",
    maxHeight: "70vh",
    overflow: "hidden",
    backgroundColor: "white",
    borderRadius: "4px",
    boxShadow: "0 2px 10px rgba(0, 0, 0, 0.4)",
  },
});
