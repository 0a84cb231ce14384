/** Long-running requests: the reply names a path, which tells how the work goes until it has ended. */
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
  /** How long the next work takes, in ms. */
  duration = 800;

  /** Starts work that `finish` completes; a throw in it becomes the work's error. The message tells what goes on. */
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

  /** Before each answer: work ends in its time, also when the phone that asked for it has gone. */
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

/** Work that takes no time is done at once. */
const shareDone = ({ startedAt, duration }: Work) => (duration ? (Date.now() - startedAt) / duration : 1);

on("GET /mobile/backstage/:id", ({ work, params }) => work.progress(params.id));
