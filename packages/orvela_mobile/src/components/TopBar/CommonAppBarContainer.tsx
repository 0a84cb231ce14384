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
  /** Not given: the menu button on the first page of the history, else the back button. Null: none. */
  iconLeft?: ReactNode;
  /** Not given: the building's mode, in the residential edition. */
  iconRight?: ReactNode;
  /** Lets the user rename the resource whose name, a text, is the title. */
  isTitleEditable?: boolean;
  /** The address that the resource names as its own. */
  resourceHref?: string;
  /** Told of the new name. */
  onEditorEnd?: (name: string) => void;
}

/** The top bar of almost every page, with what the server asks the user below it. */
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
  // The drawer is docked open in the large layout.
  return isLargeAppLayout ? <AppBarEmptyLeftIconPadding /> : <DrawerRevealer />;
}

const defaultRightIcon = () => (Environment.isCommercial() ? null : <ModeSelector />);
