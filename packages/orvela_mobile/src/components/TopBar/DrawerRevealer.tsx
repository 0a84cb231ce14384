import { AppBarEmptyLeftIconPadding, AppBarIconWrapper } from "ov-components/AppBar";
import { IconHamburgerMenu } from "ov-components/Icons";
import { useLatest } from "ov-components/utils/useLatest";
import { createContext, type ReactNode, useCallback, useContext } from "react";

const DrawerRevealerContext = createContext<(() => void) | undefined>(undefined);

interface DrawerRevealerProviderProps {
  /** Opens or closes the drawer with the main menu. */
  onDrawerRevealerTap: () => void;
  children: ReactNode;
}

export function DrawerRevealerProvider({ onDrawerRevealerTap, children }: DrawerRevealerProviderProps) {
  const latestOnTap = useLatest(onDrawerRevealerTap);
  const handleTap = useCallback(() => latestOnTap.current(), [latestOnTap]);
  return <DrawerRevealerContext value={handleTap}>{children}</DrawerRevealerContext>;
}

/** The menu button of the top bar. Signed-out pages have no drawer, and so no button. */
export function DrawerRevealer() {
  const handleTap = useContext(DrawerRevealerContext);
  if (!handleTap) return <AppBarEmptyLeftIconPadding />;
  return (
    <AppBarIconWrapper aria-label="Menu" onTap={handleTap}>
      <IconHamburgerMenu />
    </AppBarIconWrapper>
  );
}
