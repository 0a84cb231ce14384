import { Environment } from "orvela_mobile/environment";
import { useHistory, useLocation } from "orvela_mobile/history/useLocation";
import { AppBar, AppBarEmptyLeftIconPadding } from "ov-components/AppBar";
import { useIsLargeAppLayout } from "ov-components/AppContainerBreakpointProvider";
import type { ReactNode } from "react";
import { BackButton } from "./BackButton";
import { ChoicesBannerContainer } from "./ChoicesBannerContainer";
import { DrawerRevealer } from "./DrawerRevealer";
import { ModeSelector } from "./ModeSelector";
import { ResourceNameEditor } from "./ResourceNameEditor";

interface CommonAppBarContainerProps {
  title: ReactNode;
  /**
   * The button at the left. By default the menu button on the first page of the history, else the back button. Null
   * for none.
   */
  iconLeft?: ReactNode;
  /** The element at the right. By default the residential edition shows the building's mode here. Null for none. */
  iconRight?: ReactNode;
  /** Whether the user can change the title, which must be the name of a resource. */
  isTitleEditable?: boolean;
  /** The URL of the resource whose name is the title. */
  resourceHref?: string;
  /** Called with the new name after the user has edited the title. */
  onEditorEnd?: (name: string) => void;
}

/** The app bar of almost every page, with questions from the server below it. */
export function CommonAppBarContainer({
  title,
  iconLeft,
  iconRight,
  isTitleEditable = false,
  resourceHref,
  onEditorEnd,
}: CommonAppBarContainerProps) {
  const isEditor = isTitleEditable && typeof title === "string";
  return (
    <>
      <AppBar
        iconLeft={iconLeft === undefined ? <DefaultLeftIcon /> : iconLeft}
        title={
          isEditor ? (
            <ResourceNameEditor initialValue={title} resourceHref={resourceHref} onEditEnd={onEditorEnd} />
          ) : (
            title
          )
        }
        iconRight={iconRight === undefined ? defaultRightIcon() : iconRight}
      />
      <ChoicesBannerContainer />
    </>
  );
}

function DefaultLeftIcon() {
  const history = useHistory();
  useLocation();
  const isLargeAppLayout = useIsLargeAppLayout();
  if (history.index > 0) return <BackButton />;
  // In the large layout the drawer is always open, so it needs no button.
  return isLargeAppLayout ? <AppBarEmptyLeftIconPadding /> : <DrawerRevealer />;
}

const defaultRightIcon = () => (Environment.isCommercial() ? null : <ModeSelector />);
