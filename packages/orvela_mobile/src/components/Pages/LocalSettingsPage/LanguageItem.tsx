import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Phone } from "orvela_mobile/models/phone";
import { PhoneContext } from "ov-components/ContextWrappers/PhoneContext";
import { Item } from "ov-components/ItemList";
import { getLanguageLocale, getTextLocale } from "ov-components/Locales/locale";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { SelectWithoutTappable } from "ov-components/Select/SelectWithoutTappable";
import { useContext, useState } from "react";
import { LANGUAGES, LanguageDialog } from "./LanguageDialog";

export function LanguageItem() {
  const { languageLabel } = useTexts(texts).LanguageItem;
  const { phone } = useContext(PhoneContext);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Item id="language" label={languageLabel} onTap={() => setIsOpen(true)}>
        <SelectWithoutTappable
          value={getTextLocale()}
          options={Object.entries(LANGUAGES).map(([value, label]) => ({ value, label }))}
          open={false}
          style={{ fontSize: "0.8em", textTransform: "uppercase" }}
        />
      </Item>
      <LanguageDialog
        open={isOpen}
        onClose={() => setIsOpen(false)}
        onChange={(locale) => changeLocale(locale, phone)}
      />
    </>
  );
}

/** Changes the language of the app and tells the server. Then reloads the data, since they contain translated texts. */
async function changeLocale(locale: string, phone: Phone | null) {
  LocalSettings.setLocale(locale);
  if (!phone) return;
  try {
    await phone.updateLocale(getLanguageLocale());
    Dispatch("POPULATE_SESSION");
  } catch (failure) {
    // Reports only errors in the app's code, since failed requests have already been shown to the user.
    ErrorReporter.captureMistake(failure);
  }
}
