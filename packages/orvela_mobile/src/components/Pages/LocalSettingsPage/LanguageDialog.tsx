import { useColors } from "ov-components/ColorsProvider";
import { Dialog } from "ov-components/Dialog";
import { BooleanField } from "ov-components/Form/fields/BooleanField";
import { Divider } from "ov-components/ItemList";
import { getPhoneLocaleChoice, getTextLocale, isPhoneLocaleChosen } from "ov-components/Locales/locale";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import type { Locale } from "ov-components/Locales/Text";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { ThemedRadio } from "ov-components/ThemedComponents";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** The name of each language in that language, so that users can find theirs. */
export const LANGUAGES: Record<Locale, string> = {
  en_us: "English",
  fr_ca: "Français (Canada)",
  es_mx: "Español (México)",
};

interface LanguageDialogProps {
  open: boolean;
  onClose: () => void;
  /** Called with the chosen language, or with a value that means the phone's language, to store it in the settings. */
  onChange: (locale: string) => void;
}

export function LanguageDialog({ open, onClose, onChange }: LanguageDialogProps) {
  const { usePhoneLanguage } = useTexts(texts).LanguageItem;
  const { TEXT } = useColors();
  const current = getTextLocale();

  function change(locale: string) {
    onClose();
    onChange(locale);
  }

  return (
    <Dialog open={open} onTapBackground={onClose} onRequestClose={onClose}>
      <div style={styles.list}>
        {Object.entries(LANGUAGES).map(([locale, name]) => (
          <ThemedRadio
            key={locale}
            checked={locale === current}
            onClick={() => change(locale)}
            style={{ padding: Theme.Padding.CONTENT, color: TEXT }}
          >
            {name}
          </ThemedRadio>
        ))}
        <Divider />
        <BooleanField
          name="device_language"
          label={usePhoneLanguage}
          labelHasLink={false}
          value={isPhoneLocaleChosen()}
          onChange={(isOn) => change(isOn ? getPhoneLocaleChoice() : current)}
        />
      </div>
    </Dialog>
  );
}

const styles = prefixStyles({
  list: { width: "16em", maxWidth: "80vw" },
});
