import { Backstage } from "orvela_mobile/backstage";
import type { LinkRecord } from "orvela_mobile/framework/link";
import { followLink } from "orvela_mobile/models/followLink";
import type { Text } from "ov-components/Locales/Text";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { SpinnerStep } from "./SpinnerStep";

/** How often the app asks the server at most whether the device is enrolled. This takes about four minutes. */
const MOST_REPLIES = 240;

interface EnrollmentFailure {
  errorMessage: string;
  /** Whether starting the wizard again may help. */
  isErrorRecoverable: boolean;
}

interface SpinnerEnrollsProps {
  message: Text;
  /** Sends the name and password of the Wi-Fi network to the device. */
  send: () => Promise<unknown>;
  statusUrl: string | null;
  cancelLink: LinkRecord | null;
  showNextStep: () => void;
  showError: (failure: EnrollmentFailure) => void;
}

/** Connects a device to the chosen Wi-Fi network and waits until the server has enrolled the device. */
export function SpinnerEnrolls(props: SpinnerEnrollsProps) {
  const { message, send, statusUrl, cancelLink, showNextStep, showError } = props;
  const unmountSignal = useUnmountSignal();

  // Cancels the enrolment, so that the device isn't enrolled after the user was told that it has failed.
  async function cancel() {
    if (cancelLink) await followLink(null, cancelLink, { silent: true, quiet: true });
  }

  function enroll() {
    // Ignores errors, since the server reports whether the device was enrolled. An error may contain the Wi-Fi
    // password, so it must not be sent to the error reporter.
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
