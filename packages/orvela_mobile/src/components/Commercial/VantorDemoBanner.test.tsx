import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { AppState } from "orvela_mobile/models/app_state";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { draw } from "ov-components/testing/draw";
import { expect, onTestFinished, test } from "vitest";
import { VantorDemoBanner } from "./VantorDemoBanner";

test.each(["en_us", "fr_ca", "es_mx"])("the banner shows its whole text on a small phone in %s", (locale) => {
  onTestFinished(() => LocalSettings.clear());
  LocalSettings.setLocale(locale);
  setValueAtPath("appState", new AppState({ inDemoMode: true }));
  const { element } = draw(
    <div style={{ width: 320, fontSize: 19 }}>
      <VantorDemoBanner />
    </div>,
  );
  const banner = element.querySelector("[data-component-name=VantorDemoBanner]") as HTMLElement;
  expect(banner.scrollHeight).toBe(banner.clientHeight);
  expect(banner.scrollWidth).toBe(banner.clientWidth);
});
