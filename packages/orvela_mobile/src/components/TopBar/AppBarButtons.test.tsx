import { AppBar } from "ov-components/AppBar";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { afterTap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { AppBarButtons } from "./AppBarButtons";

test("the small buttons of the top bar can be tapped over its whole height", async () => {
  const taps: string[] = [];
  const { element } = draw(
    <AppBar
      iconRight={<AppBarButtons onDelete={() => taps.push("delete")} onEdit={() => taps.push("edit")} />}
    />,
  );
  const [remove, edit] = [...element.querySelectorAll("button")].map(centerOf);
  for (const { x, y } of [remove, edit]) {
    for (const down of [-22, 22]) {
      await finger.tap({ x, y: y + down });
      await afterTap();
    }
  }
  expect(taps).toEqual(["delete", "delete", "edit", "edit"]);
});
