import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";

/** Opens a page that needs something of the service first, unless the user has gone elsewhere meanwhile. */
export function openOnceRead<Answer>(
  read: () => Promise<Answer> | undefined,
  open: (answer: NonNullable<Answer>) => void,
) {
  const { key } = history.location;
  Dispatch("RUN_PROMISE_WITH_SPINNER", async () => {
    const answer = await read();
    if (answer && history.location.key === key) open(answer);
  });
}
