import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import type { Text } from "ov-components/Locales/Text";
import { useText } from "ov-components/Locales/useTexts";
import { MountOnBody } from "ov-components/MountOnBody";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect } from "react";
import { useLitScreen } from "./useLitScreen";

interface SpinnerStepProps<Result> {
  message: Text;
  /** Starts once, when the step opens. */
  run: () => PromiseLike<Result>;
  onSuccess: (result: Result) => void;
  onFailure: (failure: unknown) => void;
}

/** A step that the user waits for. One of its outcomes leads on. */
export function SpinnerStep<Result>({ message, ...work }: SpinnerStepProps<Result>) {
  const latestWork = useLatest(work);
  useLitScreen();
  useEffect(() => {
    // What throws at once is a failure like any other.
    const running = (async () => latestWork.current.run())();
    running.then(
      (result) => latestWork.current.onSuccess(result),
      (failure) => latestWork.current.onFailure(failure),
    );
  }, [latestWork]);
  const text = useText(message);
  // Over the docked menu too: nobody is to leave a device halfway.
  return (
    <MountOnBody covers="all">
      <SpinnerOverlay message={text} />
    </MountOnBody>
  );
}
