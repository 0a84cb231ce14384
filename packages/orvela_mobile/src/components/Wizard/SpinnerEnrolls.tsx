import { Backstage } from "orvela_mobile/backstage";
import type { LinkRecord } from "orvela_mobile/framework/link";
import { followLink } from "orvela_mobile/models/followLink";
import type { Text } from "ov-components/Locales/Text";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { SpinnerStep } from "./SpinnerStep";

/** About four minutes. */
const MOST_REPLIES = 240;

interface EnrollmentFailure {
  errorMessage: string;
  /** Whether it helps to start over. */
  isErrorRecoverable: boolean;
}

interface SpinnerEnrollsProps {
  message: Text;
  /** Tells the device its network. */
  send: () => Promise<unknown>;
  statusUrl: string | null;
  cancelLink: LinkRecord | null;
  showNextStep: () => void;
  showError: (failure: EnrollmentFailure) => void;
}

/** Sends a device to its network and waits until the service has enrolled it. */
export function SpinnerEnrolls(props: SpinnerEnrollsProps) {
  const { message, send, statusUrl, cancelLink, showNextStep, showError } = props;
  const unmountSignal = useUnmountSignal();

  // Else the device might be enrolled after the user has heard that it isn't.
  async function cancel() {
    if (cancelLink) await followLink(null, cancelLink, { silent: true, quiet: true });
  }

  function enroll() {
    // The service knows best how it went. And a failure may repeat the password: it must not reach the reports.
    send().catch(() => {});
    return new Promise<void>((resolve, reject) => {
      const poller = new Backstage(statusUrl ?? "", {
        maxRequestsCount: MOST_REPLIES,
        mayBeUnknownUntil: Number.POSITIVE_INFINITY,
        maxRequestsReached: () => cancel().catch(() => {}),
        success: () => resolve(),
        error: (errors, _, state) =>
          reject({
            errorMessage: errors.map(({ errorMessage }) => errorMessage).join("\n\n"),
            isErrorRecoverable: !state?.unrecoverable,
          } satisfies EnrollmentFailure),
      });
      unmountSignal.addEventListener("abort", () => poller.stopPolling());
      poller.startPolling();
    });
  }

  return (
    <SpinnerStep
      message={message}
      run={enroll}
      onSuccess={showNextStep}
      onFailure={(failure) => showError(failure as EnrollmentFailure)}
    />
  );
}
