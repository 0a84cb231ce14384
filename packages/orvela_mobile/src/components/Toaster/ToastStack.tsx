import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";
import { MovingToast } from "./MovingToast";
import { ToastMsg } from "./ToastMsg";

export interface ToastRecord {
  id: number;
  message: string;
  /** Whether the toast stays until the user dismisses it. */
  persistent: boolean;
}

interface ToastStackProps {
  toasts: readonly ToastRecord[];
  onDismissToast: (id: number) => void;
}

/**
 * Shows the toasts, with the newest at the bottom. A dismissed toast is rendered until its animation has ended. If its
 * message is shown again meanwhile, the toast moves to the bottom and stays.
 */
export function ToastStack({ toasts, onDismissToast }: ToastStackProps) {
  const [drawn, setDrawn] = useState(toasts);
  const newest = drawn.at(-1)?.id ?? -1;
  const added = toasts.filter(({ id }) => id > newest);
  const isSaidAgain = ({ message }: ToastRecord) => added.some((toast) => toast.message === message);
  const shown = added.length > 0 ? [...drawn.filter((toast) => !isSaidAgain(toast)), ...added] : drawn;
  if (shown !== drawn) setDrawn(shown);

  return (
    <div data-component-name="Toast" style={styles.stack}>
      {shown.map(({ id, message, persistent }) => {
        const dismiss = () => onDismissToast(id);
        return (
          <MovingToast
            key={message}
            isLeaving={!toasts.some((toast) => toast.id === id)}
            onSwipeAway={dismiss}
            onLeft={() => setDrawn((current) => current.filter((toast) => toast.id !== id))}
          >
            <ToastMsg key={id} id={id} text={message} persistent={persistent} onDismiss={dismiss} />
          </MovingToast>
        );
      })}
    </div>
  );
}

const styles = prefixStyles({
  stack: { display: "flex", flexDirection: "column", alignItems: "center" },
});
