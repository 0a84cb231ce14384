import { LocalSettings } from "orvela_mobile/models/local_settings";
import { LanguageContext, LanguageContextWrapper } from "ov-components/ContextWrappers/LanguageContext";
import { draw } from "ov-components/testing/draw";
import { useContext } from "react";
import { flushSync } from "react-dom";
import { beforeEach, expect, test } from "vitest";

let drawings = 0;
let setLocaleContext: (locale: string) => void;

function TimeoutText() {
  drawings++;
  const language = useContext(LanguageContext);
  setLocaleContext = language.setLocaleContext;
  return language.localeSet.orvela_mobile.utils.backstage.requestTimeout;
}

beforeEach(() => {
  LocalSettings.clear();
  drawings = 0;
});

test("texts change with the stored language, and changes of other settings don't cause a render", () => {
  const { element } = draw(
    <LanguageContextWrapper>
      <TimeoutText />
    </LanguageContextWrapper>,
  );
  expect(element.textContent).toBe("Request timed out.");

  flushSync(() => LocalSettings.setLocale("fr_ca"));
  expect(element.textContent).toBe("La demande a expiré.");
  flushSync(() => LocalSettings.setValue("dark_mode", true));
  expect(drawings).toBe(2);

  flushSync(() => setLocaleContext("es_mx"));
  expect(element.textContent).toBe("Tiempo de solicitud agotado.");
  flushSync(() => LocalSettings.setLocale("en_us"));
  expect(element.textContent).toBe("Request timed out.");
});
