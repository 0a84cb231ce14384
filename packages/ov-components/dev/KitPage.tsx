import {
  AppBar,
  AppBarButtonWrapper,
  AppBarEmptyLeftIconPadding,
  AppBarIconWrapper,
} from "ov-components/AppBar";
import { AppContainer } from "ov-components/AppContainer";
import {
  AppContainerBreakpointProvider,
  useIsLargeAppLayout,
} from "ov-components/AppContainerBreakpointProvider";
import { Button } from "ov-components/Button";
import { setColorSet, useColors } from "ov-components/ColorsProvider";
import { IconHamburgerMenu } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { ScrollableDiv } from "ov-components/ScrollableDiv";
import { useLayoutEffect, useState, useSyncExternalStore } from "react";
import { sampleSections } from "./sampleSections";

/**
 * Shows the components of the kit in the app's frame, one section at a time, with a choice of colours and of light or
 * dark mode.
 */
export function KitPage() {
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const address = useSyncExternalStore(listenToAddress, () => location.hash);
  const section = sampleSections.find(({ id }) => address === `#${id}`) ?? sampleSections[0];

  const menu = (
    <div style={{ padding: "0.5em 0 0.5em 1em" }}>
      <ItemList
        id="sections"
        showDividers
        items={sampleSections.map(({ id, title }) => ({
          id,
          label: title,
          selected: id === section.id,
          onTap: () => {
            location.hash = id;
            setIsMenuOpen(false);
          },
        }))}
      />
    </div>
  );

  return (
    <AppContainer
      drawerChildren={menu}
      isDrawerRequested={isMenuOpen}
      onDrawerClose={() => setIsMenuOpen(false)}
    >
      <div style={{ display: "flex", flexDirection: "column", height: "100%" }}>
        <KitBar title={section.title} onMenuTap={() => setIsMenuOpen(!isMenuOpen)} />
        <ScrollableDiv key={section.id} style={{ flex: "1 1 0", padding: "1em" }}>
          <section.Samples />
        </ScrollableDiv>
      </div>
    </AppContainer>
  );
}

function listenToAddress(redraw: () => void) {
  window.addEventListener("hashchange", redraw);
  return () => window.removeEventListener("hashchange", redraw);
}

const INVERTED = "invert(100%) hue-rotate(180deg)";

function KitBar({ title, onMenuTap }: { title: string; onMenuTap: () => void }) {
  const isLarge = useIsLargeAppLayout();
  const { colorSetName } = useColors();
  const [isDark, setIsDark] = useState(false);
  const otherSet = colorSetName === "vantor" ? "orvela" : "vantor";

  useLayoutEffect(() => {
    const { style } = document.body;
    style.filter = isDark ? INVERTED : "";
    style.setProperty("--dimming", isDark ? "white" : "black");
    style.setProperty("--true-colors", isDark ? INVERTED : "none");
  }, [isDark]);

  return (
    <AppContainerBreakpointProvider>
      <AppBar
        title={title}
        iconLeft={
          isLarge ? (
            <AppBarEmptyLeftIconPadding />
          ) : (
            <AppBarIconWrapper name="menu" aria-label="Menu" onTap={onMenuTap}>
              <IconHamburgerMenu />
            </AppBarIconWrapper>
          )
        }
        iconRight={
          <AppBarButtonWrapper>
            <Button theme="light" onTap={() => setIsDark(!isDark)}>
              {isDark ? "Light" : "Dark"}
            </Button>{" "}
            <Button theme="light" onTap={() => setColorSet(otherSet)}>
              {otherSet}
            </Button>
          </AppBarButtonWrapper>
        }
      />
    </AppContainerBreakpointProvider>
  );
}
