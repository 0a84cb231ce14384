import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import { Store } from "orvela_mobile/flux_like/store";
import { sleep } from "ov-components/utils/sleep";

/**
 * How long to wait for an answer before the next change is sent, in milliseconds. A lost answer must not prevent the
 * user from stopping a device.
 */
const LONGEST_SILENCE = 5000;

interface Sent {
  /** Settles when the server has answered. */
  answered: Promise<unknown>;
  /** Settles when the work is done, which may be later than the answer. */
  done: Promise<unknown>;
}

/**
 * The queue of changes for a resource. They are sent one after another in the order in which the user made them. An
 * edit that the user hasn't finished yet counts as the last one.
 */
export class Outbox {
  private finishOpenEdit?: () => void;
  private underWay?: Sent;
  private readonly waiting: (() => void)[] = [];
  private readonly wishes = new Map<string, Promise<unknown>>();
  private lastDoneAt = Number.NEGATIVE_INFINITY;

  /**
   * Pauses polling while the user edits something, until the returned `end` is called. `end` returns whether the
   * change may still be sent, which it may not after a log-out. `finish` must end the edit at once: it is called when
   * the app is paused, or before another change is sent.
   */
  beginEdit(finish: () => void) {
    this.finishEdit();
    this.finishOpenEdit = finish;
    const owner = {};
    Dispatch.on("APP_PAUSE", finish, owner);
    const isRunOver = watchForEndOfRun();
    const releasePolling = holdPolling();
    return {
      end: () => {
        if (this.finishOpenEdit === finish) this.finishOpenEdit = undefined;
        Dispatch.off(null, null, owner);
        releasePolling();
        return !isRunOver();
      },
    };
  }

  /** Ends the current edit, if there is one. */
  finishEdit(): void {
    const finish = this.finishOpenEdit;
    this.finishOpenEdit = undefined;
    finish?.();
  }

  /** Calls `send` when it is its turn, and resolves then. Rejects without a reason if the user has logged out by then. */
  send<S extends Sent>(send: () => S): Promise<S> {
    this.finishEdit();
    const isRunOver = watchForEndOfRun();
    return new Promise((resolve, reject) => {
      this.waiting.push(() => {
        if (isRunOver()) return reject();
        try {
          const sent = send();
          this.follow(sent);
          resolve(sent);
        } catch (reason) {
          reject(reason);
        }
      });
      this.sendNext();
    });
  }

  /**
   * Returns the running operation if the same one was already started. Repeating an operation that switches between
   * two states would undo it.
   */
  join(wish: string, operation: () => Promise<unknown>): Promise<unknown> {
    const current = this.wishes.get(wish) ?? operation().finally(() => this.wishes.delete(wish));
    this.wishes.set(wish, current);
    return current;
  }

  /** The time since the last change was completed, in milliseconds. */
  get idleTime(): number {
    return this.underWay ? 0 : performance.now() - this.lastDoneAt;
  }

  /**
   * Sends the next change when the previous one is done. While the app is hidden all are sent at once, since the page
   * may be closed at any time.
   */
  private sendNext(isHidden = Store.isAppPaused): void {
    while (this.waiting.length > 0 && (!this.underWay || isHidden)) this.waiting.shift()?.();
    Dispatch.off("APP_PAUSE", null, this);
    if (this.waiting.length > 0) Dispatch.on("APP_PAUSE", () => this.sendNext(true), this);
  }

  private async follow(sent: Sent): Promise<void> {
    this.underWay = sent;
    const hasAnswered = await Promise.race([sent.answered.then(() => true), sleep(LONGEST_SILENCE)]);
    if (hasAnswered) await sent.done.catch(() => {});
    if (this.underWay !== sent) return;
    this.underWay = undefined;
    this.lastDoneAt = performance.now();
    this.sendNext();
  }
}
