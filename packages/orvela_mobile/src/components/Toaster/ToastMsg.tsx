import { useColors } from "ov-components/ColorsProvider";
import { ToastMsg as texts } from "ov-components/Locales/sections/orvela_mobile/utils/ToastMsg";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { ScreenReaderOnlyLiveRegion } from "ov-components/ScreenReaderOnlyLiveRegion";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useMemo } from "react";
import { toSentence } from "./toSentence";

/** How long a toast is shown, in milliseconds. */
const TIME_ON_SCREEN = 3200;

interface ToastMsgProps {
  id: number;
  text: string;
  persistent: boolean;
  onDismiss: () => void;
}

export function ToastMsg({ id, text, persistent, onDismiss }: ToastMsgProps) {
  const colors = useColors();
  const { dismiss } = useTexts(texts);
  const sentence = useMemo(() => toSentence(text), [text]);
  const latestOnDismiss = useLatest(onDismiss);

  useEffect(() => {
    if (persistent) return;
    // biome-ignore lint/style/noRestrictedGlobals: may stop while the app is hidden, since nobody reads the toast then
    const timer = setTimeout(() => latestOnDismiss.current(), TIME_ON_SCREEN);
    return () => clearTimeout(timer);
  }, [persistent, latestOnDismiss]);

  return (
    <div data-component-name="ToastMsg" style={styles.box}>
      <span style={styles.text}>{sentence}</span>
      <ScreenReaderOnlyLiveRegion id={`toast-${id}`}>{sentence}</ScreenReaderOnlyLiveRegion>
      {persistent && (
        <NoStyleButton onTap={onDismiss} style={{ ...styles.button, color: colors.PRIMARY_GRADIENT_LIGHT }}>
          {dismiss}
        </NoStyleButton>
      )}
    </div>
  );
}

const styles = prefixStyles({
  box: {
    display: "flex",
    alignItems: "center",
    boxSizing: "border-box",
    maxWidth: "30em",
    padding: "0.8em 1.1em",
    borderRadius: 4,
    boxShadow: "0 2px 8px rgba(0, 0, 0, 0.35)",
    backgroundColor: "#1e1e1e",
    color: "#f1f1f1",
    fontSize: "0.8em",
    lineHeight: 1.35,
    overflowWrap: "anywhere",
  },
  // Lets the text scroll, since the server's longest messages are too high for a small phone.
  text: { maxHeight: "60vh", overflowY: "auto", touchAction: "pan-y" },
  button: { flexShrink: 0, marginLeft: "0.75em", fontSize: "1.2em", fontWeight: Theme.Font.WEIGHT_BOLD },
});
