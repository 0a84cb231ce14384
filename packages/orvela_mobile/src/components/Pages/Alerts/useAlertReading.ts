import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import type { RequestHandle } from "orvela_mobile/http/request";
import type { AlertCollection } from "orvela_mobile/models/alert_collection";
import { PlatformInterface } from "orvela_mobile/platform";
import { useEffect, useRef, useState } from "react";

type Reading = "running" | "done" | "failed";

/**
 * Reads the alerts anew for a page that has opened, and tells how the latest reading went. What the page shows then
 * counts as seen.
 */
export function useAlertReading(alerts: AlertCollection): Reading {
  // The demo has no alerts, and nobody to ask for them.
  const [reading, setReading] = useState<Reading>(alerts.hasUrl() ? "running" : "done");
  useEffect(() => {
    if (!alerts.hasUrl()) return;
    const finish = (source: unknown) => source === alerts && setReading("done");
    const fail = (source: unknown, { statusText }: RequestHandle) => {
      // An aborted one has given way to another.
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

/** Once when the page opens, since the phone may still show its own badge, and again for each alert that arrives. */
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
  // The next user has alerts of their own.
  if (Store.session?.get("alerts") !== alerts) return;
  PlatformInterface.resetAppBadge();
  setValueAtPath("showAlertsBadge", false);
  alerts.fetch();
}
