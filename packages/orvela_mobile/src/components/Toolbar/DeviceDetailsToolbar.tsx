import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { Environment } from "orvela_mobile/environment";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { history } from "orvela_mobile/history";
import type { Device } from "orvela_mobile/models/device";
import { AdvancedInfo, RuntimeHistory, Unenroll, Vantor } from "orvela_mobile/models/mixins/device_features";
import {
  IconClimate,
  IconListUl,
  IconRuntimeHistory,
  IconScheduling,
  IconSettingsGear,
  IconThermostat,
} from "ov-components/Icons";
import { DeviceDetailsToolbar as texts } from "ov-components/Locales/sections/orvela_mobile/Toolbar/DeviceDetailsToolbar";
import { useTexts } from "ov-components/Locales/useTexts";
import { Toolbar, ToolbarItem } from "ov-components/Toolbar";
import type { ReactNode } from "react";
import { createScheduleFlow } from "./createScheduleFlow";

interface ToolbarEntry {
  id: string;
  label: string;
  icon: ReactNode;
  isPresent: boolean;
  onTap: () => void;
}

/** The toolbar of a device's page, with links to its other pages. */
export function DeviceDetailsToolbar({ device }: { device: Device }) {
  const { loadingSetpoints, schedulesLabel, setpointsLabel, eventsLabel, historyLabel, settingsLabel } =
    useTexts(texts);
  const openSchedule = createScheduleFlow(device);
  const filterHref = device.get("filterEventsUrl");

  const entries: ToolbarEntry[] = [
    {
      id: "schedule",
      label: schedulesLabel,
      icon: <IconScheduling />,
      isPresent: openSchedule !== undefined,
      onTap: () => openSchedule?.(),
    },
    {
      id: "occupancySetPoints",
      label: setpointsLabel,
      icon: <IconClimate />,
      isPresent: device.hasFeature(Vantor),
      onTap: () => openSetpoints(device, loadingSetpoints),
    },
    {
      id: "events",
      label: eventsLabel,
      icon: <IconListUl />,
      isPresent: Boolean(filterHref),
      onTap: () => filterHref && history.push("/app/events", { filterHref }),
    },
    {
      id: "runtimeHistory",
      label: historyLabel,
      icon: <IconRuntimeHistory />,
      isPresent: device.hasFeature(RuntimeHistory),
      onTap: () => history.push("/app/devices/runtime-history", { device }),
    },
    {
      id: "settings",
      label: settingsLabel,
      icon: Environment.isCommercial() ? <IconThermostat /> : <IconSettingsGear />,
      isPresent:
        device.get("settings").length > 0 || device.hasFeature(AdvancedInfo) || device.hasFeature(Unenroll),
      onTap: () => history.push("/app/devices/settings", { device }),
    },
  ];
  const shownEntries = entries.filter(({ isPresent }) => isPresent);
  if (shownEntries.length === 0) return null;
  return (
    <Toolbar>
      {shownEntries.map(({ id, label, icon, onTap }) => (
        <ToolbarItem key={id} label={label} icon={icon} onTap={onTap} />
      ))}
    </Toolbar>
  );
}

/**
 * Opens the page for a thermostat's setpoints. Fetches the setpoints first, since the page doesn't update them. If that
 * fails, the page shows the last known ones.
 */
function openSetpoints(device: Device, message: string) {
  openOnceRead(
    () =>
      device
        .fetch()
        .catch(ErrorReporter.captureMistake)
        .then(() => device),
    () => history.push("/app/devices/occupancy-setpoints", { device }),
    message,
  );
}
