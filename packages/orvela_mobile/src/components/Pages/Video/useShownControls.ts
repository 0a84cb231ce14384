import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { useCallback, useEffect, useState } from "react";

/** In milliseconds, after the latest tap. */
const CONTROL_VISIBILITY_DURATION = 5000;

/** Controls over a video that go by themselves and come back for each tap. */
export function useShownControls(): [areShown: boolean, show: () => void] {
  const [areShown, setShown] = useState(true);
  const [hiding] = useState(() => createRestartableTimer(() => setShown(false)));
  const show = useCallback(() => {
    setShown(true);
    hiding.start(CONTROL_VISIBILITY_DURATION);
  }, [hiding]);
  useEffect(() => {
    show();
    return hiding.cancel;
  }, [show, hiding]);
  return [areShown, show];
}
