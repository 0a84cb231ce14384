import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import { ServerStepForm } from "orvela_mobile/components/ServerStep/ServerStepForm";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { SignUpSchemaPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SignUpSchemaPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { UserAgent } from "ov-components/UserAgent";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ComponentProps } from "react";

export interface SignUpSchemaPageProps extends ComponentProps<typeof ServerStepForm> {
  /** Whether an existing account is transferred instead of creating a new one. */
  isTransferAccount?: boolean;
}

/** A step with a form in the sign-up or the transfer of an account. */
export function SignUpSchemaPage({
  isTransferAccount = false,
  initialChanges,
  ...form
}: SignUpSchemaPageProps) {
  const words = useTexts(texts);
  const code = useStore("transferAccountCode");
  return (
    <SignedOutPageFrame
      name="SignUpSchemaPage"
      title={isTransferAccount ? words.transferAccount : words.signUp}
      buttons={null}
      isPlain
      arbitraryHeight={UserAgent.isIOS()}
      header={
        isTransferAccount && (
          <div style={styles.greeting}>
            <div style={{ fontSize: "1.5em" }}>{words.greeting}</div>
            {words.description}
          </div>
        )
      }
    >
      <p style={styles.note}>{words.usernameInformation}</p>
      <ServerStepForm
        {...form}
        initialChanges={isTransferAccount ? { ...initialChanges, code } : initialChanges}
      />
    </SignedOutPageFrame>
  );
}

const styles = prefixStyles({
  greeting: {
    maxWidth: 500,
    margin: "0 auto",
    padding: `1em ${Theme.Padding.CONTENT}px 0`,
  },
  note: { margin: "0 0 1em", fontSize: "0.8em" },
});
