import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { stopAtEndOfRun } from "./endRun";

/** Repeats an operation until it succeeds, its attempts are used up or nobody wants it any more. */
export class PromiseRetrier<T> {
  private isOver = false;
  private wake = () => {};

  /** `delay` milliseconds lie between a failure and the next attempt. */
  constructor(
    private readonly operation: () => PromiseLike<T>,
    private readonly attempts: number,
    private readonly delay: number,
  ) {}

  /** Resolves with nothing when cancelled, and fails with the error of the last attempt. */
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

  /** An attempt on its way may still succeed. */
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
