/**
 * The base class of objects that raise events. Listeners are called synchronously in the order in which they were
 * added.
 */

import { leaveReading } from "./reading";

/** A listener with any arguments. */
export type Callback = (...args: never[]) => void;

interface Listener {
  callback: Callback;
  /** The function that was passed to `once`, for which `callback` is only a wrapper. */
  original?: Callback;
  context?: object;
  isRemoved?: boolean;
}

export class Emitter {
  /**
   * The number of events raised so far. A component can tell from this number whether it missed an event before it
   * subscribed.
   */
  eventCount?: number;
  private eventListeners?: Map<string, Listener[]>;
  private eventSources?: Set<Emitter>;

  /**
   * `names` are separated by blanks. A listener of "all" gets every event, with the event's name as the first
   * argument.
   */
  on(names: string, callback: Callback, context?: object): this {
    for (const name of split(names)) this.addListener(name, { callback, context });
    return this;
  }

  once(names: string, callback: Callback, context?: object): this {
    for (const name of split(names)) {
      const runOnce = (...args: never[]) => {
        this.off(name, runOnce);
        callback.apply(context ?? this, args);
      };
      this.addListener(name, { callback: runOnce, original: callback, context });
    }
    return this;
  }

  /** Removes the listeners that match all given arguments. */
  off(names?: string | null, callback?: Callback | null, context?: object): this {
    for (const name of names ? split(names) : [...(this.eventListeners?.keys() ?? [])]) {
      const kept: Listener[] = [];
      for (const listener of this.eventListeners?.get(name) ?? []) {
        const isOther =
          (callback && callback !== listener.callback && callback !== listener.original) ||
          (context && context !== listener.context);
        if (isOther) kept.push(listener);
        else listener.isRemoved = true;
      }
      if (kept.length > 0) this.eventListeners?.set(name, kept);
      else this.eventListeners?.delete(name);
    }
    return this;
  }

  trigger(name: string, ...args: unknown[]): this {
    this.eventCount = (this.eventCount ?? 0) + 1;
    const listeners = this.eventListeners?.get(name);
    const listenersOfAll = this.eventListeners?.get("all");
    if (listeners) this.callListeners(listeners, args);
    if (listenersOfAll) this.callListeners(listenersOfAll, [name, ...args]);
    return this;
  }

  /** Listens to events of another object. `stopListening` removes the listener again. */
  listenTo(source: Emitter, names: string, callback: Callback): this {
    this.eventSources ??= new Set();
    this.eventSources.add(source);
    source.on(names, callback, this);
    return this;
  }

  stopListening(source?: Emitter, names?: string, callback?: Callback): this {
    for (const each of source ? [source] : [...(this.eventSources ?? [])]) {
      each.off(names, callback, this);
      if (!each.hasListenerOf(this)) this.eventSources?.delete(each);
    }
    return this;
  }

  private addListener(name: string, listener: Listener) {
    this.eventListeners ??= new Map();
    // Creates a new list, since the old one may be in use by an event that is being raised.
    this.eventListeners.set(name, [...(this.eventListeners.get(name) ?? []), listener]);
  }

  private callListeners(listeners: Listener[], args: unknown[]) {
    leaveReading(() => {
      for (const listener of listeners) {
        if (!listener.isRemoved) listener.callback.apply(listener.context ?? this, args as never[]);
      }
    });
  }

  private hasListenerOf(owner: object): boolean {
    return [...(this.eventListeners?.values() ?? [])].flat().some(({ context }) => context === owner);
  }
}

function split(names: string): string[] {
  return names.split(" ").filter(Boolean);
}
