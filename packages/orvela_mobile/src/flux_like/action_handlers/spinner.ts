import { watchForEndOfRun } from "orvela_mobile/endRun";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";

Dispatch.on("SHOW_SPINNER", (message) => {
  setValueAtPath("spinnerMessage", message);
  setValueAtPath("spinnerShown", true);
});

Dispatch.on("HIDE_SPINNER", () => setValueAtPath("spinnerShown", false));

Dispatch.on("RUN_PROMISE_WITH_SPINNER", async (operation, message) => {
  const isRunOver = watchForEndOfRun();
  Dispatch("SHOW_SPINNER", message);
  try {
    await operation();
  } catch (failure) {
    ErrorReporter.captureMistake(failure);
  }
  // The next user may be waiting behind a spinner of their own.
  if (!isRunOver()) Dispatch("HIDE_SPINNER");
});
