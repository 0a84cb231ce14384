import { once } from "es-toolkit";
import { watchForEndOfRun } from "orvela_mobile/endRun";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";

Dispatch.on("SHOW_SPINNER", (message) => {
  setValueAtPath("spinnerMessage", message);
  setValueAtPath("canLeaveSpinner", false);
  setValueAtPath("spinnerShown", true);
});

Dispatch.on("HIDE_SPINNER", () => setValueAtPath("spinnerShown", false));

Dispatch.on("RUN_PROMISE_WITH_SPINNER", async (operation, message, signal) => {
  const isRunOver = watchForEndOfRun();
  // Hides the spinner only once, and not after a log-out, since another operation may be showing it by then.
  const uncover = once(() => {
    if (!isRunOver()) Dispatch("HIDE_SPINNER");
  });
  signal?.addEventListener("abort", uncover);
  Dispatch("SHOW_SPINNER", message);
  setValueAtPath("canLeaveSpinner", signal !== undefined);
  try {
    await operation();
  } catch (failure) {
    ErrorReporter.captureMistake(failure);
  }
  uncover();
});
