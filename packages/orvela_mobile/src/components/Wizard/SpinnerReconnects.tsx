import { PromiseRetrier } from "orvela_mobile/PromiseRetrier";
import type { Text } from "ov-components/Locales/Text";
import { inTime } from "ov-components/utils/inTime";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { SpinnerStep } from "./SpinnerStep";

const ATTEMPTS = 90;
const PAUSE = 1000;
/**
 * How long to wait until the device has joined its new network, in milliseconds. Limiting the number of attempts
 * isn't enough: without a connection each attempt may take half a minute, and the user can't leave the spinner.
 */
const TIME_LIMIT = 4 * 60_000;

interface SpinnerReconnectsProps {
  message: Text;
  /** Sends the name and password of the Wi-Fi network to the device. */
  send: () => Promise<unknown>;
  fetchDeviceLastUpdateTime: () => Promise<Date | undefined>;
  showNextStep: () => void;
  showError: () => void;
}

/** Connects a device to another Wi-Fi network and waits until the server has contact with the device again. */
export function SpinnerReconnects(props: SpinnerReconnectsProps) {
  const { message, send, fetchDeviceLastUpdateTime, showNextStep, showError } = props;
  const unmountSignal = useUnmountSignal();

  async function reconnect() {
    // Stores the start time. If the server has contact with the device afterwards, the device has joined the new
    // network, since the server can't reach it at its own access point.
    const startedAt = Date.now();
    await send();
    const checking = new PromiseRetrier(
      async () => {
        const updatedAt = await fetchDeviceLastUpdateTime();
        // Uses a negation instead of `<`, so that the condition is also true for an invalid date.
        if (!updatedAt || !(updatedAt.getTime() >= startedAt)) throw new Error("Not heard from yet");
      },
      ATTEMPTS,
      PAUSE,
    );
    if (unmountSignal.aborted) return;
    unmountSignal.addEventListener("abort", () => checking.cancel());
    await inTime(checking.run(), TIME_LIMIT).finally(() => checking.cancel());
  }

  return <SpinnerStep message={message} run={reconnect} onSuccess={showNextStep} onFailure={showError} />;
}
