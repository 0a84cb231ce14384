/** The reply to a request, independent of how it is transferred. */

export interface Reply {
  status: number;
  type: string;
  body: string | Uint8Array<ArrayBuffer>;
}

/** A reply, or a simulated fault: no answer at all, or a broken connection. */
export type Outcome = Reply | "never" | "drop";

export const JSON_TYPE = "application/json; charset=utf-8";

/** A reply that is sent as it is, not as the `result` of the usual `{ success, error, result }`. */
export class Raw {
  constructor(readonly body: unknown) {}
}

/** A reply with a file, such as a picture. */
export class MediaFile {
  constructor(
    readonly type: string,
    readonly body: Reply["body"],
  ) {}
}

/** An error that a handler throws to reply with this HTTP status and a message for the user. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly errors?: { attribute?: string; message: string }[],
  ) {
    super(message);
  }
}
