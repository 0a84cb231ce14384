import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import type { RequestHandle } from "orvela_mobile/http/request";
import type { AlertCollection } from "orvela_mobile/models/alert_collection";
import { PlatformInterface } from "orvela_mobile/platform";
import { useEffect, useRef, useState } from "react";

type LoadingState = "running" | "done" | "failed";

/** Loads the alerts when their page opens and returns the state. Alerts that the page shows are then marked as seen. */
export function useAlertReading(alerts: AlertCollection): LoadingState {
  // Starts with "done" in the demo, which has no alerts to load.
  const [reading, setReading] = useState<LoadingState>(alerts.hasUrl() ? "running" : "done");
  useEffect(() => {
    if (!alerts.hasUrl()) return;
    const finish = (source: unknown) => source === alerts && setReading("done");
    const fail = (source: unknown, { statusText }: RequestHandle) => {
      // Ignores aborted requests, since a newer request has replaced them.
      if (source === alerts && statusText !== "abort") setReading("failed");
    };
    alerts.on("sync", finish).on("error", fail);
    alerts.fetch();
    return () => {
      alerts.off("sync", finish).off("error", fail);
    };
  }, [alerts]);
  useAcknowledgement(alerts, reading === "done");
  return reading;
}

/**
 * Acknowledges the alerts when the page opens and whenever a new one arrives. The first time, this is done even without
 * new alerts, since the app's icon may still have a badge.
 */
function useAcknowledgement(alerts: AlertCollection, isUpToDate: boolean) {
  const hasStarted = useRef(false);
  const unseen = alerts.filter((alert) => alert.get("acknowledged") === false).map(({ cid }) => cid);
  const newest = unseen.join();
  useEffect(() => {
    if (!isUpToDate || !alerts.canAcknowledgeAll() || (hasStarted.current && !newest)) return;
    hasStarted.current = true;
    acknowledge(alerts).catch(ErrorReporter.captureMistake);
  }, [alerts, isUpToDate, newest]);
}

async function acknowledge(alerts: AlertCollection) {
  await alerts.acknowledgeAll();
  // Stops if the user has logged out in the meantime.
  if (Store.session?.get("alerts") !== alerts) return;
  PlatformInterface.resetAppBadge();
  setValueAtPath("showAlertsBadge", false);
  alerts.fetch();
}
