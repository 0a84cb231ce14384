import { AppBarEmptyLeftIconPadding, AppBarIconWrapper } from "ov-components/AppBar";
import { IconHamburgerMenu } from "ov-components/Icons";
import { TopBar as texts } from "ov-components/Locales/sections/orvela_mobile/TopBar";
import { useTexts } from "ov-components/Locales/useTexts";
import { useLatest } from "ov-components/utils/useLatest";
import { createContext, type ReactNode, useCallback, useContext } from "react";

const DrawerRevealerContext = createContext<(() => void) | undefined>(undefined);

interface DrawerRevealerProviderProps {
  /** Called to open or close the drawer with the main menu. */
  onDrawerRevealerTap: () => void;
  children: ReactNode;
}

export function DrawerRevealerProvider({ onDrawerRevealerTap, children }: DrawerRevealerProviderProps) {
  const latestOnTap = useLatest(onDrawerRevealerTap);
  const handleTap = useCallback(() => latestOnTap.current(), [latestOnTap]);
  return <DrawerRevealerContext value={handleTap}>{children}</DrawerRevealerContext>;
}

/** The menu button of the app bar. Signed-out pages have no menu and show no button. */
export function DrawerRevealer() {
  const { menu } = useTexts(texts);
  const handleTap = useContext(DrawerRevealerContext);
  if (!handleTap) return <AppBarEmptyLeftIconPadding />;
  return (
    <AppBarIconWrapper aria-label={menu} onTap={handleTap}>
      <IconHamburgerMenu />
    </AppBarIconWrapper>
  );
}
