/** Named events with arguments. Listeners run at once, in the order in which they were added. */

import { leaveReading } from "./reading";

/** Any listener, however it types its arguments. */
export type Callback = (...args: never[]) => void;

interface Listener {
  callback: Callback;
  /** The callback that was handed in, where a wrapper stands in for it. */
  original?: Callback;
  context?: object;
  isRemoved?: boolean;
}

export class Emitter {
  /** How many events there were: tells a view whether it missed one before it could listen. */
  eventCount?: number;
  private eventListeners?: Map<string, Listener[]>;
  private eventSources?: Set<Emitter>;

  /** `names` are parted by blanks; a listener of "all" gets every event, with its name first. */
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

  /** Removes the listeners that fit every given argument; what is left out fits any. */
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

  /** Listens with this object as the owner, so that `stopListening` can end it. */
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
    // Always a new list: an event on its way keeps to the listeners it started with.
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
