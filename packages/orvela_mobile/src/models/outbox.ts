import { stopAtEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import { Store } from "orvela_mobile/flux_like/store";
import { sleep } from "ov-components/utils/sleep";

/** In milliseconds: a lost answer must not keep anybody from stopping a device. */
const LONGEST_TURN = 5000;

interface Sent {
  /** Settles with the server's first answer, though the work may go on for longer. */
  answered: Promise<unknown>;
}

/**
 * What a resource is still to be told: the edit that its user goes on with, the changes that wait, those under way. It hears
 * of them in the order in which they were asked for.
 */
export class Outbox {
  private finishOpenEdit?: () => void;
  /** Over when the server has answered what was sent last. */
  private turn?: Promise<void>;
  private readonly wishes = new Map<string, Promise<unknown>>();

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
    let isStillSignedIn = true;
    const forget = stopAtEndOfRun(() => {
      isStillSignedIn = false;
    });
    const releasePolling = holdPolling();
    return {
      end: () => {
        if (this.finishOpenEdit === finish) this.finishOpenEdit = undefined;
        Dispatch.off(null, null, owner);
        forget();
        releasePolling();
        return isStillSignedIn;
      },
    };
  }

  /** Ends the edit that its user may still go on with, if there is one. */
  finishEdit(): void {
    const finish = this.finishOpenEdit;
    this.finishOpenEdit = undefined;
    finish?.();
  }

  /** Sends once the server has answered all that was asked for before. */
  async send<S extends Sent>(send: () => S): Promise<S> {
    this.finishEdit();
    const sending = this.turn ? this.turn.then(send) : send();
    const turn = Promise.resolve(sending)
      .then(({ answered }) => waitForAnswer(answered))
      .catch(() => {})
      .then(() => {
        if (this.turn === turn) this.turn = undefined;
      });
    this.turn = turn;
    return sending;
  }

  /** The same wish again, while it is under way, is one wish: many operations flip a state, and twice would undo it. */
  join(wish: string, operation: () => Promise<unknown>): Promise<unknown> {
    const current = this.wishes.get(wish) ?? operation().finally(() => this.wishes.delete(wish));
    this.wishes.set(wish, current);
    return current;
  }
}

/** Not for too long, and not once the page is hidden: it may not live to see the end. */
async function waitForAnswer(answered: Promise<unknown>): Promise<void> {
  if (Store.isAppPaused) return;
  const owner = {};
  const pause = new Promise<void>((resolve) => Dispatch.on("APP_PAUSE", resolve, owner));
  await Promise.race([answered, pause, sleep(LONGEST_TURN)]);
  Dispatch.off(null, null, owner);
}
