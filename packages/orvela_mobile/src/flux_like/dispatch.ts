import { ErrorReporter } from "orvela_mobile/error_reporter";
import { type Callback, Emitter } from "orvela_mobile/framework/emitter";
import type { ActionArguments, ActionType } from "./action_types";

type Handler<T extends ActionType> = (...args: ActionArguments[T]) => void;

/** Actions whose arguments are credentials and must not be logged. */
const SECRET_ACTIONS: ReadonlySet<ActionType> = new Set<ActionType>([
  "APP_LOG_IN",
  "APP_RESET_PASSWORD_CODE",
  "APP_TRANSFER_ACCOUNT_CODE",
  "SAVE_NEW_PIN",
  "VALIDATE_PIN",
]);

const handlers = new Emitter();

function dispatch<T extends ActionType>(type: T, ...args: ActionArguments[T]): void {
  if (Dispatch.debug) console.log("Dispatch:", type, SECRET_ACTIONS.has(type) ? "[hidden]" : args);
  ErrorReporter.addBreadcrumb({ category: "Dispatch", level: "info", message: type });
  handlers.trigger(type, ...args);
}

/**
 * The action bus of the app. `Dispatch("SHOW_TOAST", "Saved")` calls all handlers of the action synchronously, in the
 * order of registration. Actions that a handler dispatches are run immediately.
 */
export const Dispatch = Object.assign(dispatch, {
  /** Whether each action is logged to the browser's console. Enter `Dispatch.debug = true` there to turn it on. */
  debug: false,

  on<T extends ActionType>(type: T, handler: Handler<T>, owner?: object): void {
    handlers.on(type, handler as Callback, owner);
  },

  /** Removes the handlers that match all given arguments. `off(null, null, owner)` removes all handlers of an owner. */
  off<T extends ActionType>(type?: T | null, handler?: Handler<T> | null, owner?: object): void {
    handlers.off(type, handler as Callback | null, owner);
  },

  /** Listens to an event of another emitter until the app is closed. */
  listenTo(source: Emitter, event: string, callback: Callback): void {
    handlers.listenTo(source, event, callback);
  },
});

Object.assign(globalThis, { Dispatch });
