import { stopAtEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { MountOnBody } from "ov-components/MountOnBody";
import { Theme } from "ov-components/Theme";
import { MARGIN_ABOVE_BOTTOM_BAR } from "ov-components/utils/bottomBar";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLayoutEffect, useRef, useState } from "react";
import { receiveMessages } from "./addMessage";
import { type ToastRecord, ToastStack } from "./ToastStack";

export { addMessage } from "./addMessage";

/** Matches messages that stay until the user dismisses them: long ones, and those about devices that don't respond. */
const PERSISTENT_MESSAGE = /^.{50,}$|device did not respond/i;

interface Message extends ToastRecord {
  /** Whether the message may contain private data, which must not appear over the app lock. */
  isPrivate: boolean;
}

/** Shows all toasts of the app. Touches beside them reach the page. */
export function Toaster() {
  const [toasts, setToasts] = useState<readonly Message[]>([]);
  const nextId = useRef(0);

  useLayoutEffect(
    () =>
      receiveMessages((message, isPrivate) => {
        if (typeof message !== "string" || message === "") return;
        const persistent = PERSISTENT_MESSAGE.test(message);
        const toast = { id: nextId.current++, message, persistent, isPrivate };
        setToasts((shown) => {
          // Doesn't show the same message twice. Repeating a short message restarts its timer.
          const others = shown.filter((other) => other.message !== message);
          return toast.persistent && others.length < shown.length ? shown : [...others, toast];
        });
      }),
    [],
  );

  useLayoutEffect(() => {
    const hide = (message: string) =>
      setToasts((shown) => shown.filter((toast) => toast.message !== message));
    Dispatch.on("HIDE_TOAST", hide);
    return () => void Dispatch.off("HIDE_TOAST", hide);
  }, []);

  // Removes all toasts at a log-out, since they may contain private data.
  useLayoutEffect(() => {
    let forget: () => void;
    const clearAtEndOfRun = () => {
      forget = stopAtEndOfRun(() => {
        setToasts([]);
        clearAtEndOfRun();
      });
    };
    clearAtEndOfRun();
    return () => forget();
  }, []);

  const appState = useStore("appState");
  useChanges(appState, "change:userAuthenticated");
  const isLocked = Boolean(appState?.isLocked);

  function dismiss(id: number) {
    const dismissed = toasts.find((toast) => toast.id === id);
    // Also tells the code that would hide the message later.
    if (dismissed?.persistent) Dispatch("HIDE_TOAST", dismissed.message);
    else setToasts((shown) => shown.filter((toast) => toast.id !== id));
  }

  return (
    <MountOnBody isNeverCovered>
      <div style={styles.layer}>
        <ToastStack
          // Changing the key removes private toasts immediately when the app is locked, instead of after their
          // animation.
          key={String(isLocked)}
          toasts={isLocked ? toasts.filter(({ isPrivate }) => !isPrivate) : toasts}
          onDismissToast={dismiss}
        />
      </div>
    </MountOnBody>
  );
}

const styles = prefixStyles({
  layer: {
    position: "fixed",
    left: "0.5em",
    right: "0.5em",
    bottom: "1em",
    margin: MARGIN_ABOVE_BOTTOM_BAR,
    zIndex: Theme.zIndexLayers.POPUP,
    pointerEvents: "none",
  },
});
