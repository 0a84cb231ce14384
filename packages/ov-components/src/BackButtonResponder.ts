import { useLatest } from "ov-components/utils/useLatest";
import { useEffect } from "react";

/** Called when the Back button is pressed. If `handled` is false, the next responder is called. */
export type BackButtonCallback = () => { handled: boolean };

/**
 * Passes each press of the phone's Back button, or of Escape, to the responder that was registered most recently.
 * Responders of dialogs and menus come before those of pages, since a page can be mounted again below an open dialog.
 */
export class BackButtonListener {
  private static singleton: BackButtonListener | undefined;
  private callbacks: { call: BackButtonCallback; coversPage: boolean }[] = [];

  static setSingleton(instance: BackButtonListener) {
    BackButtonListener.singleton = instance;
  }

  static getSingleton() {
    return BackButtonListener.singleton;
  }

  startListening() {
    document.body.addEventListener("keyup", this.handleKeyUp);
  }

  stopListening() {
    document.body.removeEventListener("keyup", this.handleKeyUp);
  }

  registerResponderCallback(callback: BackButtonCallback, coversPage = false) {
    const responder = { call: callback, coversPage };
    this.callbacks.push(responder);

    return {
      unregister: () => {
        if (!this.callbacks.includes(responder)) {
          throw new Error(
            "Attempted to remove a back button responder callback that had already been removed.",
          );
        }
        this.callbacks = this.callbacks.filter((other) => other !== responder);
      },
      replace: (newCallback: BackButtonCallback) => {
        if (!this.callbacks.includes(responder)) {
          throw new Error("Attempted to update a back button responder callback that had been removed.");
        }
        responder.call = newCallback;
      },
    };
  }

  processBackButtonPress() {
    // Copies the list, since `reverse` and `sort` would change its order.
    [...this.callbacks]
      .reverse()
      .sort((a, b) => Number(b.coversPage) - Number(a.coversPage))
      .some(({ call }) => call().handled);
  }

  private handleKeyUp = (event: KeyboardEvent) => {
    if (event.key === "Escape" || event.code === "Escape") this.processBackButtonPress();
  };
}

interface BackButtonResponderProps {
  onPressed: BackButtonCallback;
  /**
   * Whether the component covers the page, like a dialog or a menu. The Back button is passed to such components
   * first.
   */
  coversPage?: boolean;
}

/**
 * Calls `onPressed` for the Back button while this component is mounted. The most recently mounted responder is
 * called first.
 */
export function BackButtonResponder({ onPressed, coversPage }: BackButtonResponderProps) {
  const latestOnPressed = useLatest(onPressed);

  useEffect(() => {
    const responder = BackButtonListener.getSingleton()?.registerResponderCallback(
      () => latestOnPressed.current(),
      coversPage,
    );
    return () => responder?.unregister();
  }, [latestOnPressed, coversPage]);

  return null;
}
