import { useStore } from "orvela_mobile/flux_like/hooks";
import { MountOnBody } from "ov-components/MountOnBody";
import { SpinnerOverlay } from "./SpinnerOverlay";

/** The spinner over the whole screen, which is controlled by the actions `SHOW_SPINNER` and `HIDE_SPINNER`. */
export function GlobalBlockingSpinner() {
  const isShown = useStore("spinnerShown");
  const message = useStore("spinnerMessage");
  return <MountOnBody covers="all">{isShown && <SpinnerOverlay message={message} />}</MountOnBody>;
}
