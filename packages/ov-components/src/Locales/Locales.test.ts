import { commonTexts } from "ov-components/Locales/commonTexts";
import { LOCALES, type Section, type Text } from "ov-components/Locales/Text";
import { afterEach, expect, test, vi } from "vitest";
import { getLanguageLocale, getLanguageSet, occupiedHelper, setLocaleSource, template } from "./index";

const speak = (chosen?: string, phone?: string) =>
  setLocaleSource({ getChosenLocale: () => chosen, getPhoneLocale: () => phone });

afterEach(() => speak());

test.each([
  ["English until a language is chosen", undefined, "fr-CA", "en_us", "Request timed out."],
  ["in the chosen language", "es_mx", "fr-CA", "es_mx", "Tiempo de solicitud agotado."],
  ["in the phone's language if that is chosen", "auto|en_us", "fr-CA", "fr_ca", "La demande a expiré."],
  ["English if the phone's language has no texts", "auto|en_us", "de-AT", "de_at", "Request timed out."],
  ["English if the phone reports no language", "auto|fr_ca", undefined, "en_us", "Request timed out."],
])("texts are %s", (_situation, chosen, phone, locale, text) => {
  speak(chosen, phone);
  expect(getLanguageLocale()).toBe(locale);
  expect(getLanguageSet().orvela_mobile.utils.backstage.requestTimeout).toBe(text);
});

test("the chosen language is read once for texts that are requested together, and again for later ones", async () => {
  const getChosenLocale = vi.fn(() => "fr_ca");
  setLocaleSource({ getChosenLocale, getPhoneLocale: () => undefined });
  for (const _text of ["title", "label"]) getLanguageLocale();
  expect(getChosenLocale).toHaveBeenCalledOnce();
  await Promise.resolve();
  getChosenLocale.mockReturnValue("es_mx");
  expect(getLanguageLocale()).toBe("es_mx");
});

test("`template` inserts names unchanged, even if they contain placeholders or `$&`", () => {
  const text = "#{LABEL}# is in #{BUILDINGNAME}#, #{LABEL}#! #{OTHER}#";
  expect(template(text, { label: "$& #{BUILDINGNAME}#", buildingName: "Main $1" })).toBe(
    "$& #{BUILDINGNAME}# is in Main $1, $& #{BUILDINGNAME}#! #{OTHER}#",
  );
});

test("a period's name is recognised as occupied in every language", () => {
  const words = ["Occupied", "OCCUPÉ", "ocupado", "Unoccupied"];
  expect(words.map((word) => occupiedHelper(word) >= 0)).toEqual([true, true, true, false]);
});

const sections = import.meta.glob<Section>("./sections/**/*.ts", { eager: true });

test("texts have the same placeholders in every language, correct French punctuation, and no duplicates", () => {
  const placeholders = (text: string) => [...new Set(text.match(/#\{.*?\}#|\{\w+\}/g))].sort();
  const sources = new Map<string, Text>();
  const problems: string[] = [];

  for (const [path, text] of listTexts({ commonTexts, ...sections })) {
    for (const translation of Object.values(text)) {
      if (String(placeholders(translation)) !== String(placeholders(text.en_us)))
        problems.push(`${path}: ${translation}`);
    }
    // Checks the spaces before punctuation marks. In Canadian French, there is a space before a colon, but not before
    // "?", "!" and ";".
    if (/ [?!;]|\S:(?!\S)/.test(text.fr_ca)) problems.push(`${path} has a mark set wrongly: ${text.fr_ca}`);
    const key = JSON.stringify(LOCALES.map((locale) => text[locale]));
    const source = sources.get(key) ?? text;
    sources.set(key, source);
    if (source !== text) problems.push(`${path} repeats "${text.en_us}": share it in commonTexts`);
  }

  expect(problems).toEqual([]);
});

function listTexts(section: Section, path = ""): [string, Text][] {
  return Object.entries(section).flatMap(([key, node]): [string, Text][] =>
    typeof node.en_us === "string"
      ? [[`${path}${key}`, node as Text]]
      : listTexts(node as Section, `${path}${key}.`),
  );
}
