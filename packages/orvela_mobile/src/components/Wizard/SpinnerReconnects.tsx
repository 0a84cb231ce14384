import { PromiseRetrier } from "orvela_mobile/PromiseRetrier";
import type { Text } from "ov-components/Locales/Text";
import { inTime } from "ov-components/utils/inTime";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { SpinnerStep } from "./SpinnerStep";

const ATTEMPTS = 90;
const PAUSE = 1000;
/** In milliseconds. While the network is silent each attempt lasts half a minute, and nobody can leave the spinner. */
const TIME_LIMIT = 4 * 60_000;

interface SpinnerReconnectsProps {
  message: Text;
  /** Tells the device its new network. */
  send: () => Promise<unknown>;
  fetchDeviceLastUpdateTime: () => Promise<Date | undefined>;
  showNextStep: () => void;
  showError: () => void;
}

/** Sends a device to another network and waits until the service has heard from it there. */
export function SpinnerReconnects(props: SpinnerReconnectsProps) {
  const { message, send, fetchDeviceLastUpdateTime, showNextStep, showError } = props;
  const unmountSignal = useUnmountSignal();

  async function reconnect() {
    // On its own access point the device was out of the service's reach: what is newer comes from the new network.
    const startedAt = Date.now();
    await send();
    const checking = new PromiseRetrier(
      async () => {
        const updatedAt = await fetchDeviceLastUpdateTime();
        // An unreadable date is neither newer nor older.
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
