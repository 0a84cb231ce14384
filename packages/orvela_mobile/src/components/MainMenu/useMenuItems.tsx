import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { isAtOrBelow } from "orvela_mobile/components/Routing/route";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { useLocation } from "orvela_mobile/history/useLocation";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { useColors } from "ov-components/ColorsProvider";
import {
  IconBuilding,
  IconExit,
  IconGrid,
  IconListUl,
  IconSettings,
  IconSupport,
  IconUser,
} from "ov-components/Icons";
import { MainMenuWithoutColor as texts } from "ov-components/Locales/sections/orvela_mobile/MainMenuWithoutColor";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";
import { Theme } from "ov-components/Theme";
import type { ReactNode } from "react";
import { AlertsIcon } from "./AlertsIcon";
import { openUsersPage } from "./openUsersPage";

/** The pages that the menu can open. They have no arguments. */
type MenuPath =
  | "/app/home"
  | "/app/alerts"
  | "/app/events"
  | "/app/phones"
  | "/app/buildings"
  | "/app/settings"
  | "/app/support";

interface MenuEntry {
  id: string;
  icon: ReactNode;
  label: string;
  isPresent?: boolean;
  /** The page of the entry. The entry is highlighted while this page or one of its subpages is open. */
  path?: MenuPath;
  isDimmed?: boolean;
  onTap: () => void;
}

export function useMenuItems(onItemSelected: () => void) {
  const words = useTexts(texts);
  const { PRIMARY } = useColors();
  const { pathname } = useLocation();
  const appState = useStore("appState");
  const session = useStore("session");
  useChanges(session, "change");

  const inDemoMode = Boolean(appState?.inDemoMode);
  const isBuildingChosen = Boolean(useStore("appState.currentLocation"));
  const managesAccount = !inDemoMode && !LocalSettings.isEnabledByAuthPin();

  const isShowing = (path: MenuPath) => isAtOrBelow(pathname, path);
  const open = (path: MenuPath) => {
    // If the page of the menu entry is already open, fetches its data again, like the regular polling.
    if (isShowing(path)) Dispatch("LOCATION_POLL_TIMER");
    else clearHistoryAndPush(path);
  };

  const entries: MenuEntry[] = [
    {
      id: "home",
      icon: <IconGrid />,
      label: words.dashboardLabel,
      path: "/app/home",
      onTap: () =>
        history.leave(() => {
          // If the account has several buildings, returns from the dashboard of a building to the list of buildings.
          if (session?.hasMultipleLocations()) appState?.resetCurrentLocation();
          open("/app/home");
        }),
    },
    {
      id: "alerts",
      icon: <AlertsIcon />,
      label: words.alertsLabel,
      path: "/app/alerts",
      onTap: () => open("/app/alerts"),
    },
    {
      id: "events",
      icon: <IconListUl />,
      label: words.eventsLabel,
      path: "/app/events",
      isDimmed: !isBuildingChosen,
      onTap: () => open("/app/events"),
    },
    {
      id: "users",
      icon: <IconUser />,
      label: words.usersLabel,
      isPresent: managesAccount,
      path: "/app/phones",
      onTap: () => session && !isShowing("/app/phones") && openUsersPage(session),
    },
    {
      id: "managebuilding",
      icon: <IconBuilding />,
      label: words.buildingConfigurationLabel,
      isPresent: managesAccount,
      path: "/app/buildings",
      onTap: () => open("/app/buildings"),
    },
    {
      id: "exit-demo",
      icon: <IconExit />,
      label: words.exitDemoLabel,
      isPresent: inDemoMode,
      onTap: () => history.leave(() => Dispatch("APP_LOG_OUT")),
    },
    {
      id: "settings",
      icon: <IconSettings />,
      label: words.appSettingsLabel,
      isPresent: !inDemoMode,
      path: "/app/settings",
      onTap: () => open("/app/settings"),
    },
    {
      id: "support",
      icon: <IconSupport />,
      label: words.supportAndFeedbackLabel,
      isPresent: !inDemoMode,
      path: "/app/support",
      onTap: () => open("/app/support"),
    },
  ];

  return entries
    .filter(({ isPresent = true }) => isPresent)
    .map(({ id, icon, label, path, isDimmed, onTap }) => {
      const isSelected = Boolean(path && !isDimmed && isShowing(path));
      return {
        id,
        label: <RichLabel icon={icon} iconStyle={{ fontSize: "1em" }} label={label} />,
        selected: isSelected,
        // The selected entry is bold, since its colour hardly differs from that of other entries.
        selectedStyle: { fontWeight: Theme.Font.WEIGHT_BOLD },
        "aria-current": isSelected ? ("page" as const) : undefined,
        style: { cursor: "pointer", ...(isDimmed && { opacity: 0.25 }) },
        activeStyle: isDimmed ? undefined : { color: PRIMARY },
        holdActiveUntil: getTransitionPromise,
        onTap() {
          if (isDimmed) return;
          onItemSelected();
          onTap();
        },
      };
    });
}
