import { ServerHtml } from "ov-components/ServerHtml";
import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";

test.each(["position: fixed; top: 0", "position: absolute; top: -300px", "margin-top: -300px"])(
  "HTML from the server with the style %s doesn't cover the app",
  (style) => {
    const { element } = draw(
      <>
        <p>The app</p>
        <ServerHtml
          html={`News <div style="${style}; width: 100vw; height: 400px; z-index: 9999">Sign in</div>`}
        />
        <p>The app</p>
      </>,
    );
    const shown = [...element.children].map((part) => {
      const { left, top } = part.getBoundingClientRect();
      return document.elementFromPoint(left + 1, top + 1)?.closest("p")?.textContent;
    });
    expect(shown).toEqual(["The app", undefined, "The app"]);
  },
);

test("every link opens outside the app", () => {
  const { element } = draw(
    <ServerHtml
      html={`
        <a href="https://help.example">Help</a>
        <img usemap="#map"><map name="map"><area href="https://help.example" coords="0,0,9,9"></map>
      `}
    />,
  );
  const links = [...element.querySelectorAll<HTMLAnchorElement | HTMLAreaElement>("[href]")];
  expect(links.map(({ target }) => target)).toEqual(["_blank", "_blank"]);
});
