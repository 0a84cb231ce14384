import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import type { Text } from "ov-components/Locales/Text";
import { useText } from "ov-components/Locales/useTexts";
import { MountOnBody } from "ov-components/MountOnBody";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect } from "react";
import { useLitScreen } from "./useLitScreen";

interface SpinnerStepProps<Result> {
  message: Text;
  /** The work during which the spinner is shown. Called once when the step opens. */
  run: () => PromiseLike<Result>;
  onSuccess: (result: Result) => void;
  onFailure: (failure: unknown) => void;
}

/** A step that shows a spinner while `run` is working. Then `onSuccess` or `onFailure` must open the next step. */
export function SpinnerStep<Result>({ message, ...work }: SpinnerStepProps<Result>) {
  const latestWork = useLatest(work);
  useLitScreen();
  useEffect(() => {
    // Calls `run` in an async function, so that a synchronous exception also becomes a rejection.
    const running = (async () => latestWork.current.run())();
    running.then(
      (result) => latestWork.current.onSuccess(result),
      (failure) => latestWork.current.onFailure(failure),
    );
  }, [latestWork]);
  const text = useText(message);
  // The spinner also covers the docked menu, so that the user can't leave in the middle of the work.
  return (
    <MountOnBody covers="all">
      <SpinnerOverlay message={text} />
    </MountOnBody>
  );
}
