import { stopAtEndOfRun } from "orvela_mobile/endRun";
import type { CannedAnswer } from "orvela_mobile/http/canned_answers";
import { http } from "orvela_mobile/http/client";
import { Session } from "./session";

let answering: CannedSession | undefined;

/** A session of the demo mode: instead of signing in it answers the app's requests itself. */
export abstract class CannedSession extends Session {
  declare _handlerIds: number[];

  /** The first one that fits a request answers it. */
  abstract makeAnswers(): CannedAnswer[];

  override initialize(): void {
    // The demo can be entered again without leaving it; an answer left behind would outlive them both.
    answering?.destroy();
    answering = this;
    stopAtEndOfRun(() => this.destroy());
    this.setUrl("mobile/session");
    this._stubAllEndpoints();
  }

  /** Sends nothing: nobody was signed in. */
  override destroy(): undefined {
    this._unstubAllEndpoints();
  }

  _stubAllEndpoints(): void {
    this._handlerIds = this.makeAnswers().map((answer) => http.intercept(answer));
  }

  _unstubAllEndpoints(): void {
    for (const id of this._handlerIds) http.clearIntercept(id);
    this._handlerIds = [];
  }

  /** The next real user shall meet nothing of the demo. */
  override _loadFromCache(): void {}
  override _addToSessionCache(): void {}

  override _defaultLocationId(): number {
    return 1;
  }
}
