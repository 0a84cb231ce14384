import { http } from "./client";
import type { RequestHandle, RequestOptions } from "./request";

/**
 * Sends a request and resolves with the reply whatever its HTTP status, so that the caller can read the outcome from
 * the reply. Resolves with undefined if there is no valid reply.
 */
export const sendForOutcome = <Reply>(options: RequestOptions): Promise<Reply | undefined> =>
  http.send<Reply>(options).catch((request: RequestHandle) => request.responseJSON as Reply | undefined);
