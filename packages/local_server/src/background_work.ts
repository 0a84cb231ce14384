/** Long-running requests: the reply contains a path at which the app requests the progress until the work is done. */
import { Raw, Refusal } from "./reply";
import { on } from "./router";

interface Work {
  startedAt: number;
  duration: number;
  message?: string;
  finish: () => unknown;
  answer?: { status: "success" | "error"; options: unknown };
}

export class BackgroundWork {
  private readonly works = new Map<string, Work>();
  /** How long each long-running request takes, in milliseconds. A change only affects requests that start later. */
  duration = 800;

  /**
   * Starts a simulated long-running request, which calls `finish` at its end. If `finish` throws an error, the
   * request fails with this error. While the request is running, the app shows `message`.
   */
  start(finish: () => unknown, message?: string): { polling_path: string } {
    const id = String(this.works.size + 1);
    this.works.set(id, { startedAt: Date.now(), duration: this.duration, message, finish });
    return { polling_path: `/mobile/backstage/${id}` };
  }

  progress(id: string): Raw {
    const work = this.works.get(id);
    if (!work) throw new Refusal(404, "There is no such work.");
    if (work.answer) return new Raw(work.answer);
    const completed_steps = Math.floor(shareDone(work) * 4);
    const progress = { completed_steps, total_steps: 4 };
    return new Raw({ status: "update", options: { message: work.message, progress } });
  }

  /**
   * Completes all long-running requests whose duration has passed. Called before each reply, so that they also end if
   * the app has stopped polling.
   */
  completeDue(): void {
    for (const work of this.works.values()) {
      if (!work.answer && shareDone(work) >= 1) work.answer = this.complete(work);
    }
  }

  private complete({ finish }: Work): NonNullable<Work["answer"]> {
    try {
      return { status: "success", options: finish() ?? {} };
    } catch (error) {
      return {
        status: "error",
        options: { message: error instanceof Error ? error.message : String(error) },
      };
    }
  }
}

/** The progress of a long-running request from 0 to 1. */
const shareDone = ({ startedAt, duration }: Work) => (duration ? (Date.now() - startedAt) / duration : 1);

on("GET /mobile/backstage/:id", ({ work, params }) => work.progress(params.id));
