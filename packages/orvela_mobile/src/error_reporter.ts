/**
 * Keeps the latest breadcrumbs and errors in memory for debugging. Published builds also send the errors to the
 * maintainers. Never pass stored values, passwords, keys or PINs to the error reporter.
 */

export type ReportLevel = "info" | "warning" | "error";

export interface Breadcrumb {
  category: string;
  message: string;
  level?: ReportLevel;
  /** Details, which never leave the phone. */
  data?: Record<string, unknown>;
  /** In seconds. */
  timestamp?: number;
}

export interface Report {
  message: string;
  level: ReportLevel;
  error?: Error;
  /** Details, which never leave the phone. */
  extra?: Record<string, unknown>;
  /** What happened before the error, oldest first. */
  breadcrumbs: readonly Breadcrumb[];
}

const MAX_BREADCRUMBS = 100;
const MAX_REPORTS = 50;

const breadcrumbs: Breadcrumb[] = [];
const reports: Report[] = [];

function keep<T>(list: T[], entry: T, limit: number) {
  list.push(entry);
  if (list.length > limit) list.shift();
}

function report(entry: Omit<Report, "breadcrumbs">) {
  const complete = { ...entry, breadcrumbs: [...breadcrumbs] };
  keep(reports, complete, MAX_REPORTS);
  ErrorReporter.onReport(complete);
}

export const ErrorReporter = {
  breadcrumbs: breadcrumbs as readonly Breadcrumb[],
  reports: reports as readonly Report[],

  /** Called with each report. `error_report_config` replaces this function with one that sends the report. */
  onReport(_report: Report) {},

  addBreadcrumb(breadcrumb: Breadcrumb) {
    keep(breadcrumbs, { level: "info", timestamp: Date.now() / 1000, ...breadcrumb }, MAX_BREADCRUMBS);
  },

  captureMessage(
    message: string,
    { level = "info", extra }: { level?: ReportLevel; extra?: Record<string, unknown> } = {},
  ) {
    report({ message, level, extra });
  },

  captureException(exception: unknown, extra?: Record<string, unknown>) {
    // Keeps only the class name of objects that aren't errors. Promises may reject with a request, which contains
    // credentials.
    const error = exception instanceof Error ? exception : undefined;
    const kind = typeof exception === "object" ? exception?.constructor.name : exception;
    const message = error?.message ?? `Failed with ${kind}`;
    report({ message, level: "error", error, extra });
    if (import.meta.env?.MODE === "development") console.error(error ?? message);
  },

  /**
   * Reports a failure only if it is an error in the app's code. Ignores failed requests, about which the user has
   * already been told. Meant for the `catch` of a promise that nobody awaits.
   */
  captureMistake(failure: unknown) {
    if (failure instanceof Error) ErrorReporter.captureException(failure);
  },

  /** Deletes all breadcrumbs and reports, for tests. */
  reset() {
    breadcrumbs.length = 0;
    reports.length = 0;
  },
};
