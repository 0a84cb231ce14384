import { loadServerStep } from "orvela_mobile/components/ServerStep/loadServerStep";
import { getLanguageLocale } from "ov-components/Locales/locale";
import { SignUpInfoPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SignUpInfoPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { type AccountInfoPageProps, AccountInfoStep } from "./AccountInfoStep";

export function SignUpInfoPage(props: AccountInfoPageProps) {
  const words = useTexts(texts);
  return (
    <AccountInfoStep
      {...props}
      loadingMessage={words.loading}
      submitButtonText={words.continue}
      load={() => loadServerStep(`/mobile/accounts/vantor_signup_info?locale=${getLanguageLocale()}`)}
    />
  );
}
