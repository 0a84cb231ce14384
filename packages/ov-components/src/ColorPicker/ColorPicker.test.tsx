import { ColorPicker } from "ov-components/ColorPicker";
import { draw } from "ov-components/testing/draw";
import { centerOf, mouse } from "ov-components/testing/realInput";
import { expect, test } from "vitest";

test("choosing a colour turns off white light but keeps the other colours, and choosing white turns off all colours", async () => {
  const reports: unknown[] = [];
  const { element } = draw(
    <ColorPicker showWarmCool showRGB warm={150} green={30} onDragEnd={(color) => reports.push(color)} />,
  );
  const dragToEnd = (channel: string) => {
    const slider = element.querySelector(
      `[data-component-prop-id="${channel}"] [data-component-name="Slider"]`,
    ) as Element;
    const center = centerOf(slider);
    return mouse.drag(center, { ...center, x: slider.getBoundingClientRect().right });
  };
  await dragToEnd("red");
  await expect.poll(() => reports).toHaveLength(1);
  expect(reports[0]).toEqual({
    warm: 0,
    cool: 0,
    red: 255,
    green: 30,
    blue: 0,
    previewColor: "rgb(255, 30, 0)",
  });
  await dragToEnd("cool");
  await expect.poll(() => reports).toHaveLength(2);
  expect(reports[1]).toMatchObject({ warm: 0, cool: 255, red: 0, green: 0, blue: 0 });
});
