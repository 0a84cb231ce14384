import { loadStepByCode } from "orvela_mobile/components/ServerStep/loadServerStep";
import { getLanguageLocale } from "ov-components/Locales/locale";
import { TransferAccountInfoPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/TransferAccountInfoPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { type AccountInfoPageProps, AccountInfoStep } from "./AccountInfoStep";

export function TransferAccountInfoPage(props: AccountInfoPageProps) {
  const words = useTexts(texts);
  const path = `/mobile/accounts/vantor_transfer_account_info?locale=${getLanguageLocale()}`;
  return (
    <AccountInfoStep
      {...props}
      isTransferAccount
      loadingMessage={words.loading}
      submitButtonText={words.continue}
      load={() => loadStepByCode(path, "transferAccountCode")}
    />
  );
}
