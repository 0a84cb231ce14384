/** What a phone gets for a request, whatever carries it there. */

export interface Reply {
  status: number;
  type: string;
  body: string | Uint8Array<ArrayBuffer>;
}

/** Besides a reply: silence without end, or a broken connection. */
export type Outcome = Reply | "never" | "drop";

export const JSON_TYPE = "application/json; charset=utf-8";

/** A reply that goes out as it is, without the envelope of the others. */
export class Raw {
  constructor(readonly body: unknown) {}
}

/** A reply that is no record: a picture, say. */
export class MediaFile {
  constructor(
    readonly type: string,
    readonly body: Reply["body"],
  ) {}
}

/** An answer that isn't a success: its status and what it tells the user. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly errors?: { attribute?: string; message: string }[],
  ) {
    super(message);
  }
}
