import { Backstage, getShareDone } from "orvela_mobile/backstage";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { http } from "orvela_mobile/http/client";
import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, number, text } from "orvela_mobile/models/fields";

interface EnrollableAttributes {
  name?: string;
  instructions?: string;
  /** The URLs of a picture and a video that are shown with the instructions. */
  image?: string;
  video?: string;
  statusUrl?: string;
  cancelUrl?: string;
  /** The instructions for the current step of the enrolment, as HTML. */
  message?: string;
  /** The time by which the user must have begun the enrolment at the device, in milliseconds since 1970. */
  expiresAt?: number;
  /** The finished share of the enrolment from 0 to 1, or undefined if the server hasn't reported it yet. */
  progress?: number;
}

/** The fields of the server's reply when the user submits the form for a new device. */
const fields = {
  title: text,
  label: text,
  instructions: text,
  instructions_html: text,
  image: text,
  video: text,
  polling_path: text,
  cancel_url: text,
  initial_timeout: number,
};

/**
 * A device that is being added to the building. Raises "enroll:update" with every status, and in the end
 * "enroll:success" or "enroll:failure" with a list of errors, which may be empty.
 */
export class Enrollable extends BaseModel<EnrollableAttributes> {
  static override fields = fields;
  static override isEphemeral = true;

  declare private poller?: Backstage;
  declare private cancellation?: Promise<void>;

  override onParse(reply: unknown): EnrollableAttributes {
    const record = super.onParse(reply) as AttributesOf<typeof fields>;
    const seconds = record.initial_timeout ?? 0;
    return {
      name: record.title ?? record.label,
      instructions: record.instructions,
      image: record.image,
      video: record.video,
      statusUrl: record.polling_path,
      cancelUrl: record.cancel_url,
      message: record.instructions_html ?? record.instructions,
      expiresAt: seconds > 0 ? Date.now() + 1000 * seconds : undefined,
    };
  }

  monitorStatus(): void {
    const statusUrl = this.get("statusUrl");
    // Reports a failure if the enrolment was cancelled or has no status to poll. The event is delayed, so that the
    // caller can start to listen first.
    if (!statusUrl || this.cancellation) {
      queueMicrotask(() => this.trigger("enroll:failure", this, []));
      return;
    }
    this.poller = new Backstage(statusUrl, {
      mayBeUnknownUntil: this.get("expiresAt") ?? Number.POSITIVE_INFINITY,
      pollingUpdate: (state) => {
        const progress = getShareDone(state);
        this.set({ message: state.message, ...(progress !== undefined && { progress }) });
        this.trigger("enroll:update", this);
      },
      success: () => this.trigger("enroll:success", this),
      error: (errors) => this.trigger("enroll:failure", this, errors),
    });
    this.poller.startPolling();
    Dispatch("APP_IS_CURRENTLY_POLLING_ENROLLMENT_STATUS");
  }

  canCancelEnrollment(): boolean {
    return this.get("cancelUrl") != null;
  }

  /** Cancels the enrolment. Only the first call sends a request. */
  cancelEnrollment(): Promise<void> {
    this.cancellation ??= this.cancel();
    return this.cancellation;
  }

  private async cancel(): Promise<void> {
    this.poller?.stopPolling();
    Dispatch("APP_IS_NO_LONGER_POLLING_ENROLLMENT_STATUS");
    const url = this.get("cancelUrl");
    // Shows no error to the user, since the enrolment may already have ended on the server.
    if (url) await http.send({ url, method: "POST", quiet: true });
  }
}
