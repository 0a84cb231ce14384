import { http } from "./client";
import type { RequestHandle, RequestOptions } from "./request";

/**
 * For replies that tell by themselves whether it worked, whatever their status. There is none when the server can't be
 * reached or read.
 */
export const sendForOutcome = <Reply>(options: RequestOptions): Promise<Reply | undefined> =>
  http.send<Reply>(options).catch((request: RequestHandle) => request.responseJSON as Reply | undefined);
