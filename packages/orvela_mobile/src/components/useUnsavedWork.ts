import { useHistory } from "orvela_mobile/history/useLocation";
import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import { useLatest } from "ov-components/utils/useLatest";
import { useLayoutEffect } from "react";
import { showConfirmationDialog } from "./Dialogs/ConfirmationDialog";

interface UnsavedWork {
  /** Whether there is any at the moment. */
  isPresent: () => boolean;
  /** Leaves none. The page may be opened again, from the one that takes its place now. */
  discard: () => void;
  question: string;
  discardButtonText: string;
}

/**
 * Asks before the page's unsaved work is lost, whatever leads away from it: Back, a button, the menu, a link. The page
 * itself only navigates; once its work is saved, nobody is asked.
 */
export function useUnsavedWork(work: UnsavedWork) {
  const history = useHistory();
  const latest = useLatest(work);

  useLayoutEffect(() => {
    history.guardEntry((leave) => {
      const { isPresent, discard, question, discardButtonText } = latest.current;
      if (!isPresent()) return leave();
      showConfirmationDialog({
        message: question,
        confirmButtonText: discardButtonText,
        cancelOnBackgroundClick: false,
        cancelOnRequestClose: false,
        onConfirm: () =>
          batchViewUpdates(() => {
            discard();
            leave();
          }),
      });
    });
  }, [history, latest]);
}
