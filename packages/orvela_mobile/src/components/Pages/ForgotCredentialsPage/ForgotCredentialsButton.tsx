import { Environment } from "orvela_mobile/environment";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { history } from "orvela_mobile/history";
import { useColors } from "ov-components/ColorsProvider";
import { IconForgotPassword } from "ov-components/Icons";
import { ForgotCredentialsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ForgotCredentialsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { simpleActiveBackgroundColor, useTappable } from "ov-components/Tappable";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface ForgotCredentialsButtonProps {
  /** Called instead of opening the page while the phone is offline. */
  onClickWithoutNetwork?: () => void;
}

/** A button below password forms that opens the recovery of credentials. */
export function ForgotCredentialsButton({ onClickWithoutNetwork }: ForgotCredentialsButtonProps) {
  const { iForgotCredentials } = useTexts(texts.ForgotCredentialsButton);
  const { IMPORTANT } = useColors();
  const isOffline = useStore("isNetworkConnected") === false;
  const { active, tapTargetRefHandler } = useTappable({
    onTap() {
      if (isOffline && onClickWithoutNetwork) onClickWithoutNetwork();
      else history.push("/signin/forgot-credentials");
    },
  });

  return (
    <NoStyleButton
      innerRef={tapTargetRefHandler}
      style={{
        ...styles.button,
        color: IMPORTANT,
        backgroundColor: Environment.isCommercial()
          ? "rgba(255, 255, 255, 0.5)"
          : simpleActiveBackgroundColor(active),
      }}
    >
      <IconForgotPassword style={{ verticalAlign: "middle" }} /> {iForgotCredentials}
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  button: {
    display: "block",
    width: "100%",
    padding: "0.75em",
    fontSize: "0.8em",
    textAlign: "center",
    textDecoration: "underline",
  },
});
