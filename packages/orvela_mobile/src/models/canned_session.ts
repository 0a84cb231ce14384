import { stopAtEndOfRun } from "orvela_mobile/endRun";
import type { CannedAnswer } from "orvela_mobile/http/canned_answers";
import { http } from "orvela_mobile/http/client";
import { Session } from "./session";

let answering: CannedSession | undefined;

/** The session of the demo mode, which answers the app's requests itself. */
export abstract class CannedSession extends Session {
  declare _handlerIds: number[];

  /** Creates the predefined answers to the app's requests. The first answer that matches a request is used. */
  abstract makeAnswers(): CannedAnswer[];

  override initialize(): void {
    // Removes the answers of the previous demo, since the user may start the demo again without leaving it first.
    answering?.destroy();
    answering = this;
    stopAtEndOfRun(() => this.destroy());
    this.setUrl("mobile/session");
    this._stubAllEndpoints();
  }

  /** Removes the predefined answers. Sends no request to the server, since nobody was signed in. */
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

  /** The demo must not use the session cache, which belongs to the real account. */
  override _loadFromCache(): void {}
  override _addToSessionCache(): void {}

  override _defaultLocationId(): number {
    return 1;
  }
}
