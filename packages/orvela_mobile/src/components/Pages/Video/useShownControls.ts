import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { useCallback, useEffect, useState } from "react";

/** How long the controls over a video stay visible after a tap, in milliseconds. */
const CONTROL_VISIBILITY_DURATION = 5000;

/** Whether the controls over a video are visible. They disappear after a while and return with each tap. */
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
