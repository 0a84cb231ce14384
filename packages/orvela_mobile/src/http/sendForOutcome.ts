import { http } from "./client";
import type { RequestHandle, RequestOptions } from "./request";

/**
 * Resolves with the reply whatever its HTTP status, for replies that say themselves whether the request has worked.
 * Resolves with undefined if there is no valid reply.
 */
export const sendForOutcome = <Reply>(options: RequestOptions): Promise<Reply | undefined> =>
  http.send<Reply>(options).catch((request: RequestHandle) => request.responseJSON as Reply | undefined);
