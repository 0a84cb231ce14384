import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import { Store } from "orvela_mobile/flux_like/store";
import { sleep } from "ov-components/utils/sleep";

/** In milliseconds: a lost answer must not keep anybody from stopping a device. */
const LONGEST_SILENCE = 5000;

interface Sent {
  /** Settles with the server's first answer. */
  answered: Promise<unknown>;
  /** Settles when the work has ended, which may go on after that answer. */
  done: Promise<unknown>;
}

/**
 * What a resource is still to be told: the edit that its user goes on with, the changes that wait, the one under way. It
 * hears of them in the order in which they were asked for, each once the one before is done.
 */
export class Outbox {
  private finishOpenEdit?: () => void;
  private underWay?: Sent;
  private readonly waiting: (() => void)[] = [];
  private readonly wishes = new Map<string, Promise<unknown>>();
  private lastDoneAt = Number.NEGATIVE_INFINITY;

  /**
   * Keeps polls away from what the user changes over some time, until `end` is called. That tells whether the change may
   * still be sent: after a log-out it would go out without credentials. `finish` is to end the edit at once: whoever puts the
   * phone away right after a change means it, and whoever then asks for something else means both, in that order.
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

  /** Ends the edit that its user may still go on with, if there is one. */
  finishEdit(): void {
    const finish = this.finishOpenEdit;
    this.finishOpenEdit = undefined;
    finish?.();
  }

  /** Resolves as soon as `send` has been called; rejects with nothing to tell when its user has left by then. */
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

  /** The same wish again, while it is under way, is one wish: many operations flip a state, and twice would undo it. */
  join(wish: string, operation: () => Promise<unknown>): Promise<unknown> {
    const current = this.wishes.get(wish) ?? operation().finally(() => this.wishes.delete(wish));
    this.wishes.set(wish, current);
    return current;
  }

  /** How long it has had nothing to tell, in milliseconds. */
  get idleTime(): number {
    return this.underWay ? 0 : performance.now() - this.lastDoneAt;
  }

  /** Once hidden, the page may not live to see the end of what is under way: then all goes at once. */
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
