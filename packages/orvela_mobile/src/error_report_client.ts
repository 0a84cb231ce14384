/**
 * Sends error reports. Loaded with the first report. Imports no other module of the app, so that it also works if one
 * of them has failed to run.
 */
import { BrowserClient, defaultStackParser, makeFetchTransport } from "@sentry/browser";
import type { Report } from "./error_reporter";

/** How many reports are sent until the app is restarted. An error that occurs again and again is sent once. */
const MAX_SENT = 50;
const sent = new Set<string>();

let client: BrowserClient | undefined;

export function sendReport(
  { message, level, error, breadcrumbs }: Report,
  dsn: string,
  release: string,
): void {
  const key = `${message} ${error?.stack}`;
  if (sent.has(key) || sent.size >= MAX_SENT) return;
  sent.add(key);

  // Has no integrations. They would record the page's address, which may contain a code from an e-mail, and requests.
  client ??= new BrowserClient({
    dsn,
    release,
    integrations: [],
    stackParser: defaultStackParser,
    transport: makeFetchTransport,
    dataCollection: { userInfo: false },
    sendClientReports: false,
  });
  client.captureEvent({
    level,
    breadcrumbs: breadcrumbs.map(({ data: _data, ...breadcrumb }) => breadcrumb),
    ...(error ? { exception: { values: [describe(error)] } } : { message }),
  });
}

function describe({ name, message, stack = "" }: Error) {
  const frames = defaultStackParser(stack.replace(message, "")).map((frame) => ({
    ...frame,
    filename: frame.filename && `app:///${getFileName(frame.filename)}`,
  }));
  // Leaves out the messages of parsers, since they quote the text that was parsed.
  return { type: name, value: name === "SyntaxError" ? undefined : message, stacktrace: { frames } };
}

/** Returns the name of a file without its folder and query. */
const getFileName = (address: string) => address.replace(/[?#].*/, "").replace(/.*\//, "");
