import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import { Store } from "orvela_mobile/flux_like/store";
import { sleep } from "ov-components/utils/sleep";

/**
 * How long the queue waits for the reply to a change before it sends the next change, in milliseconds. If the reply to
 * a change of the volume is lost, the user must still be able to pause the music.
 */
const LONGEST_SILENCE = 5000;

interface Sent {
  /** Settles when the server has answered the request. */
  answered: Promise<unknown>;
  /** Settles when the change is complete, which may be later than the server's answer. */
  done: Promise<unknown>;
}

/**
 * The queue of changes to a resource, which are sent one after another in the order in which the user made them. An
 * unfinished edit is ended and sent before the next change.
 */
export class Outbox {
  private finishOpenEdit?: () => void;
  private underWay?: Sent;
  private readonly waiting: (() => void)[] = [];
  private readonly wishes = new Map<string, Promise<unknown>>();
  private lastDoneAt = Number.NEGATIVE_INFINITY;

  /**
   * Pauses polling while the user edits something, until the returned `end` is called. `end` returns false if the
   * user has logged out meanwhile, so that the change must not be sent. `finish` is called when the app is paused or
   * before another change is sent, and must end the edit at once.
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

  /**
   * Queues a change. Calls `send` when the queue reaches the change, and resolves with the result of `send`. Rejects
   * without a reason if the user has logged out by then.
   */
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
   * Starts an operation. `wish` identifies what the user wants: if an operation with the same `wish` is still running,
   * returns its promise instead, since a second "toggle" would undo the first one.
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
   * Sends the next change if no other one is under way. While the app is hidden, sends all waiting changes at once,
   * since the page may be closed at any time.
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
