import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import { loadServerStep } from "orvela_mobile/components/ServerStep/loadServerStep";
import { ServerStepForm } from "orvela_mobile/components/ServerStep/ServerStepForm";
import { ServerStepLoader } from "orvela_mobile/components/ServerStep/ServerStepLoader";
import { SignUpPromoPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SignUpPromoPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { getAccountHeaders, type NewAccount } from "./newAccount";

/** The last step of the sign-up, for a promotion code. */
export function SignUpPromoPage({ onDone, ...account }: NewAccount & { onDone: () => void }) {
  const { title, apply, noCode } = useTexts(texts);
  const headers = getAccountHeaders(account);
  return (
    <ServerStepLoader load={() => loadServerStep("/mobile/accounts/signup_promo", { headers })}>
      {(schema) => (
        <SignedOutPageFrame name="SignUpPromoPage" title={title} buttons={null} isPlain>
          <ServerStepForm
            schema={schema}
            headers={headers}
            submitButtonText={apply}
            alternative={{ text: noCode, values: { promo_code: "no-promo" } }}
            onNext={onDone}
          />
        </SignedOutPageFrame>
      )}
    </ServerStepLoader>
  );
}
