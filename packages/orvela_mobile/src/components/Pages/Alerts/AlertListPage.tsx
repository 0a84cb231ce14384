import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { EmptyPageMessage } from "orvela_mobile/components/EmptyPageMessage";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { useListChanges } from "orvela_mobile/flux_like/hooks";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { Formatter } from "orvela_mobile/formatter";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import type { Alert } from "orvela_mobile/models/alert";
import type { AlertCollection } from "orvela_mobile/models/alert_collection";
import { IconChat, IconClearAll } from "ov-components/Icons";
import { Divider } from "ov-components/ItemList";
import { AlertListPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/AlertListPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Slideable } from "ov-components/Slideable";
import { Toolbar, ToolbarItem } from "ov-components/Toolbar";
import { Fragment } from "react";
import { useAlertReading } from "./useAlertReading";

interface AlertListPageProps {
  alerts: AlertCollection;
  /** Opens the list of people who are notified of alerts. Undefined if the user may not manage the account. */
  openContacts?: () => void;
}

/** The page with the list of alerts. While the list is loading, the page shows the alerts that are already known. */
export function AlertListPage({ alerts, openContacts }: AlertListPageProps) {
  const words = useTexts(texts);
  const runOnce = useRunOnce();
  useListChanges(alerts);
  const reading = useAlertReading(alerts);

  /** Removes alerts from the list after the server has deleted them. */
  function clear(cleared: Alert[], request: () => Promise<unknown>) {
    const isStillHere = rememberPlace();
    runOnce(async () => {
      try {
        await request();
        alerts.remove(cleared);
      } finally {
        // Loads the list again, even if deleting the alerts has failed: another phone may have deleted them.
        if (isStillHere()) alerts.fetch();
      }
    });
  }

  const askToClearAll = () =>
    showConfirmationDialog({
      message: words.clearAllConfirmation,
      confirmButtonText: words.clearAll,
      onConfirm: () => clear([...alerts], () => alerts.clearAll()),
    });

  return (
    <PageFrame
      name="AlertListPage"
      title={words.title}
      buttons={{ customActionTitle: words.contactsButton, onCustomAction: openContacts }}
      trackingKey="AlertListPage"
      progressShown={reading === "running"}
      fullyLoaded={reading !== "running"}
      footer={
        alerts.length > 0 &&
        alerts.canClearAll() && (
          <Toolbar>
            <ToolbarItem icon={<IconClearAll />} label={words.clearAll} onTap={askToClearAll} />
          </Toolbar>
        )
      }
    >
      {reading === "failed" && <EmptyPageMessage>{words.notLoaded}</EmptyPageMessage>}
      {alerts.map((alert) => (
        <Fragment key={alert.cid}>
          <div style={{ padding: "0.5em 0" }}>
            <Slideable
              icon={<IconChat />}
              primaryText={alert.get("message") ?? ""}
              secondaryText={Formatter.getFriendlyTimestamp(alert.get("created_at") ?? "")}
              actionLabel={words.clear}
              actionHandler={alert.canClear() ? () => clear([alert], () => alert.clear()) : undefined}
            />
          </div>
          <Divider />
        </Fragment>
      ))}
      {alerts.length === 0 && reading === "done" && <EmptyPageMessage>{words.noAlerts}</EmptyPageMessage>}
    </PageFrame>
  );
}
