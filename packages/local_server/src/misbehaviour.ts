/** What a test can tell the server to do wrong. */
import type { ServerResponse } from "node:http";
import { sendJson } from "./router";

export type Misbehaviour =
  | { late: number }
  | "never"
  | "drop"
  | { error: number; message?: string }
  | { body: string; status?: number; type?: string };

interface Rule {
  matches: (method: string, path: string) => boolean;
  misbehaviour: Misbehaviour;
  times: number;
}

export class Misbehaviours {
  private rules: Rule[] = [];

  /** `request` is a part of "METHOD /path"; the newest rule that fits wins. Returns how to end it. */
  add(request: string | RegExp, misbehaviour: Misbehaviour, times = Number.POSITIVE_INFINITY): () => void {
    const rule: Rule = {
      matches: (method, path) => {
        const line = `${method} ${path}`;
        return typeof request === "string" ? line.includes(request) : request.test(line);
      },
      misbehaviour,
      times,
    };
    this.rules.unshift(rule);
    return () => {
      this.rules = this.rules.filter((other) => other !== rule);
    };
  }

  clear(): void {
    this.rules = [];
  }

  /** True when the misbehaviour has answered (or keeps silent) in place of the service. */
  async meet(method: string, path: string, response: ServerResponse): Promise<boolean> {
    const rule = this.rules.find((each) => each.times > 0 && each.matches(method, path));
    if (!rule) return false;
    rule.times -= 1;
    const { misbehaviour } = rule;
    if (misbehaviour === "never") return true;
    if (misbehaviour === "drop") {
      response.destroy();
      return true;
    }
    if ("late" in misbehaviour) {
      await new Promise((done) => setTimeout(done, misbehaviour.late));
      return false;
    }
    if ("error" in misbehaviour) {
      const message = misbehaviour.message ?? "The service could not do that.";
      sendJson(response, misbehaviour.error, { success: false, error: { message } });
      return true;
    }
    response.writeHead(misbehaviour.status ?? 200, {
      "content-type": misbehaviour.type ?? "application/json; charset=utf-8",
    });
    response.end(misbehaviour.body);
    return true;
  }
}
