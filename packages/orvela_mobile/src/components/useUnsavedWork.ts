import { useHistory } from "orvela_mobile/history/useLocation";
import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import { useLatest } from "ov-components/utils/useLatest";
import { useLayoutEffect } from "react";
import { showConfirmationDialog } from "./Dialogs/ConfirmationDialog";

interface UnsavedWork {
  /** Returns whether there are unsaved changes. */
  isPresent: () => boolean;
  /** Discards the changes, which must not reappear when the page is opened again. */
  discard: () => void;
  question: string;
  discardButtonText: string;
}

/** Asks for confirmation before the user leaves the page with unsaved changes, by any navigation. */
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
