import { ErrorReporter } from "orvela_mobile/error_reporter";
import { type Callback, Emitter } from "orvela_mobile/framework/emitter";
import type { ActionArguments, ActionType } from "./action_types";

type Handler<T extends ActionType> = (...args: ActionArguments[T]) => void;

/** Their arguments are credentials, so the debug line leaves them out. */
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
 * The app-wide action bus. `Dispatch("SHOW_TOAST", "Saved")` runs every handler of the action, in the
 * order of registration, before it returns; an action dispatched by a handler runs in between.
 */
export const Dispatch = Object.assign(dispatch, {
  /** Writes each action to the console; set from there, the bus is a global of the page. */
  debug: false,

  on<T extends ActionType>(type: T, handler: Handler<T>, owner?: object): void {
    handlers.on(type, handler as Callback, owner);
  },

  /** Removes what matches all arguments given; `off(null, null, owner)` removes everything of an owner. */
  off<T extends ActionType>(type?: T | null, handler?: Handler<T> | null, owner?: object): void {
    handlers.off(type, handler as Callback | null, owner);
  },

  /** Lets the bus follow an event of something else, for the rest of the run. */
  listenTo(source: Emitter, event: string, callback: Callback): void {
    handlers.listenTo(source, event, callback);
  },
});

Object.assign(globalThis, { Dispatch });
