/** Sends commands to the iOS host by HTTP on a local port. */
import { limitWait } from "ov-components/utils/limitWait";
import { leaveHostBreadcrumb } from "./leaveHostBreadcrumb";

const HOST = "http://127.0.0.1:4400";

/** Commands whose arguments must not be logged, since they contain stored values or keys. */
const SECRET_COMMANDS = new Set([
  "localStorage/setStoredValue",
  "misc/encryptStringFor508OpenAuth",
  "http/nativeHTTPRequest",
]);

interface Envelope<Data> {
  error?: boolean;
  errorDescription?: string;
  data: Data;
}

interface BridgeOptions {
  /** The query string of the command's URL. */
  search?: string;
  /**
   * How long to wait for the answer, in milliseconds. By default there is no limit, since some commands show the user
   * a question.
   */
  patience?: number;
}

export async function callBridge<Data = unknown>(
  prefix: string,
  command: string,
  body: object | Blob = {},
  { search = "", patience }: BridgeOptions = {},
): Promise<Data> {
  const path = `${prefix}/${command}`;
  const isBinary = body instanceof Blob;
  const args = isBinary ? `Blob(${body.size})` : JSON.stringify(body);
  leaveHostBreadcrumb("iOS Bridge", path, SECRET_COMMANDS.has(path) ? undefined : args, { search });

  const connection = new AbortController();
  const endWait = patience === undefined ? () => {} : limitWait(patience, () => connection.abort());
  try {
    // biome-ignore lint/style/noRestrictedGlobals: in the demo, `http` doesn't reach the native host
    const reply = await fetch(`${HOST}/${path}${search}`, {
      method: "POST",
      headers: { "Content-Type": isBinary ? "application/octet-stream" : "application/json" },
      body: isBinary ? body : args,
      signal: connection.signal,
    });
    // Ignores the HTTP status, since only the body says whether the command succeeded.
    const { error, errorDescription, data }: Envelope<Data> = await reply.json();
    if (error) throw new Error(errorDescription);
    return data;
  } finally {
    endWait();
  }
}
