import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";
import { WelcomePage } from "./WelcomePage";

function drawPage(height: number) {
  const { element } = draw(
    <div style={{ position: "fixed", inset: 0, height, fontSize: 19 }}>
      <WelcomePage />
    </div>,
  );
  const logo = element.querySelector('[data-component-name="VantorWelcomePageBrandLogo"]') as Element;
  const [logIn] = element.querySelectorAll("button");
  return { logo: logo.getBoundingClientRect(), buttonsTop: logIn.getBoundingClientRect().top };
}

test("the buttons begin in the middle of a phone's screen, and don't cover the logo on a low screen", () => {
  expect(Math.abs(drawPage(844).buttonsTop - 422)).toBeLessThan(10);
  const { logo, buttonsTop } = drawPage(300);
  expect(buttonsTop).toBeGreaterThan(logo.bottom + 5);
});
