/**
 * Reports uncaught errors and unhandled rejections, and sends the reports of published builds. Must be imported before
 * the app's other modules.
 */
import { buildSettings } from "./build_settings";
import { Environment } from "./environment";
import { ErrorReporter } from "./error_reporter";
import { LocalSettings } from "./models/local_settings";
import { errorReportRelease } from "./version";

addEventListener("error", ({ error, message }) => ErrorReporter.captureException(error ?? message));
// Browsers don't raise this event if the app was loaded from a file, as on phones.
addEventListener("unhandledrejection", ({ reason }) => ErrorReporter.captureException(reason));

ErrorReporter.onReport = async (report) => {
  const { errorReportAddress } = buildSettings;
  if (!errorReportAddress || !Environment.isProductionDeployTarget()) return;
  try {
    const { sendReport } = await import("./error_report_client");
    if (LocalSettings.isPointedToProductionHost()) sendReport(report, errorReportAddress, errorReportRelease);
  } catch {
    // Drops the report. Reporting this error would fail in the same way.
  }
};
