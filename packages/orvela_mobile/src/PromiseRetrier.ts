import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { stopAtEndOfRun } from "./endRun";

/** Repeats an operation until it succeeds, the attempts are used up or it is cancelled. A log-out cancels it too. */
export class PromiseRetrier<T> {
  private isOver = false;
  private wake = () => {};

  /** `delay` is the time between a failure and the next attempt, in milliseconds. */
  constructor(
    private readonly operation: () => PromiseLike<T>,
    private readonly attempts: number,
    private readonly delay: number,
  ) {}

  /**
   * Resolves with the operation's result, or with undefined if cancelled. Rejects with the error of the final
   * attempt.
   */
  async run(): Promise<T | undefined> {
    const forget = stopAtEndOfRun(() => this.cancel());
    try {
      for (let attempt = 1; !this.isOver; attempt++) {
        try {
          const result = await this.operation();
          this.isOver = true;
          return result;
        } catch (error) {
          if (this.isOver) return undefined;
          if (attempt >= this.attempts) throw error;
        }
        await this.pause();
      }
      return undefined;
    } finally {
      forget();
    }
  }

  /** Prevents further attempts. An attempt that is already running may still succeed. */
  cancel() {
    this.isOver = true;
    this.wake();
  }

  private pause(): Promise<void> {
    return new Promise((resolve) => {
      const timer = enqueueIn(resolve, this.delay);
      this.wake = () => {
        cancelEnqueued(timer);
        resolve();
      };
    });
  }
}
