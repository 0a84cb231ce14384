/** Faults that tests can make the server simulate. */
import { JSON_TYPE, type Outcome } from "./reply";

export type Misbehaviour =
  | Trouble
  /** The server handles the request normally, and the fault only affects the reply. */
  | { answer: Trouble };

type Trouble =
  | { late: number }
  /** The server delays its reply until the test ends the fault. */
  | "held"
  | "never"
  | "drop"
  | { error: number; message?: string }
  | { body: string; status?: number; type?: string };

interface Rule {
  matches: (method: string, path: string) => boolean;
  misbehaviour: Misbehaviour;
  times: number;
  end: () => void;
  ended: Promise<void>;
}

export class Misbehaviours {
  private rules: Rule[] = [];

  /**
   * Simulates a fault for the next `times` requests whose "METHOD /path" contains or matches `request`. If several
   * faults match, the newest one applies. Returns a function that ends the fault.
   */
  add(request: string | RegExp, misbehaviour: Misbehaviour, times = Number.POSITIVE_INFINITY): () => void {
    let end = () => {};
    const ended = new Promise<void>((resolve) => {
      end = resolve;
    });
    const rule: Rule = {
      matches: (method, path) => {
        const line = `${method} ${path}`;
        return typeof request === "string" ? line.includes(request) : request.test(line);
      },
      misbehaviour,
      times,
      end,
      ended,
    };
    this.rules.unshift(rule);
    return () => {
      this.rules = this.rules.filter((other) => other !== rule);
      end();
    };
  }

  clear(): void {
    for (const { end } of this.rules.splice(0)) end();
  }

  /** Handles a request by calling `work`. Simulates a fault if a test has defined one for this request. */
  async meet(method: string, path: string, work: () => Outcome): Promise<Outcome> {
    const rule = this.rules.find((each) => each.times > 0 && each.matches(method, path));
    if (!rule) return work();
    rule.times -= 1;
    const { misbehaviour, ended } = rule;
    if (typeof misbehaviour === "string" || !("answer" in misbehaviour)) {
      return (await suffer(misbehaviour, ended)) ?? work();
    }
    const outcome = work();
    return (await suffer(misbehaviour.answer, ended)) ?? outcome;
  }
}

/** Simulates a fault. Returns what replaces the server's reply, or undefined if the reply is only delayed. */
async function suffer(trouble: Trouble, ended: Promise<void>): Promise<Outcome | undefined> {
  if (trouble === "held") {
    await ended;
    return undefined;
  }
  if (typeof trouble === "string") return trouble;
  if ("late" in trouble) {
    await new Promise((done) => setTimeout(done, trouble.late));
    return undefined;
  }
  if ("error" in trouble) {
    const message = trouble.message ?? "The service could not do that.";
    const body = JSON.stringify({ success: false, error: { message } });
    return { status: trouble.error, type: JSON_TYPE, body };
  }
  const { status = 200, type = JSON_TYPE, body } = trouble;
  return { status, type, body };
}
