import {
  AppContainerBreakpointProvider,
  useIsLargeAppLayout,
} from "ov-components/AppContainerBreakpointProvider";
import { AppDrawer, useAppDrawerWidth } from "ov-components/AppDrawer";
import { DockedDrawerContext } from "ov-components/useLeftInset";
import { outOfReach } from "ov-components/utils/outOfReach";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface AppContainerProps {
  children?: ReactNode;
  drawerChildren?: ReactNode;
  /** Whether to open the drawer with the main menu. On large screens the drawer is always open. */
  isDrawerRequested?: boolean;
  /** Whether to show the contents over the full width, without a drawer. */
  fullscreen?: boolean;
  onDrawerClose?: () => void;
}

/**
 * The frame of the signed-in app: a page, and a drawer with the main menu. The drawer slides over the page or, on
 * large screens, is docked beside the page.
 */
export function AppContainer(props: AppContainerProps) {
  return (
    <AppContainerBreakpointProvider>
      <AppContainerContents {...props} />
    </AppContainerBreakpointProvider>
  );
}

export function AppContainerContents(props: AppContainerProps) {
  const { children, drawerChildren, isDrawerRequested = false, fullscreen = false, onDrawerClose } = props;
  const isLargeAppLayout = useIsLargeAppLayout();
  const drawerWidth = useAppDrawerWidth();
  const hasDockedDrawer = isLargeAppLayout && !fullscreen;
  const isCovered = isDrawerRequested && !isLargeAppLayout && !fullscreen;

  return (
    <div data-component-name="AppContainerContents" data-app-is-large={isLargeAppLayout}>
      <AppDrawer
        docked={isLargeAppLayout}
        open={!fullscreen && (isLargeAppLayout || isDrawerRequested)}
        onRequestChange={onDrawerClose}
      >
        {drawerChildren}
      </AppDrawer>
      <div
        {...outOfReach(isCovered)}
        data-component-section="app-container-main-contents"
        style={{ ...styles.contents, left: hasDockedDrawer ? drawerWidth : 0 }}
      >
        <DockedDrawerContext value={hasDockedDrawer}>{children}</DockedDrawerContext>
      </div>
    </div>
  );
}

const styles = prefixStyles({
  // `isolation` keeps elements with a `z-index` inside a page below the drawer and dialogs.
  contents: { position: "absolute", top: 0, right: 0, bottom: 0, isolation: "isolate" },
});
