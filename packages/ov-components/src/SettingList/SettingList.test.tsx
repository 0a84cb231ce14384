import { type Setting, SettingList } from "ov-components/SettingList";
import { draw } from "ov-components/testing/draw";
import { tap } from "ov-components/testing/tap";
import { useState } from "react";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const onOff = [
  { value: "On", label: "On" },
  { value: "Off", label: "Off", dialogMessage: "Leave the building cold?" },
];
const stages = [
  { value: 1, label: "One stage" },
  { value: 2, label: "Two stages" },
];

/** A parent that stores every change, as if the server had confirmed it. */
function Screen({ settings, reports }: { settings: Setting[]; reports: unknown[] }) {
  const [values, setValues] = useState<Record<string, Setting["value"]>>({});
  return (
    <SettingList
      settings={settings.map((setting) => ({ ...setting, value: values[setting.id] ?? setting.value }))}
      onChange={({ id }, value) => {
        reports.push([id, value]);
        setValues({ ...values, [id]: value });
      }}
    />
  );
}

function drawSetting(setting: Setting) {
  const reports: unknown[] = [];
  draw(<Screen settings={[setting]} reports={reports} />);
  return reports;
}

const tapText = (text: string) => tap(page.getByText(text, { exact: true }));

test("a setting that asks for confirmation changes only if the user confirms, and cancelling resets its toggle", async () => {
  const questions: Parameters<NonNullable<Setting["showConfirmationDialog"]>>[0][] = [];
  const reports = drawSetting({
    id: "heating",
    label: "Heating",
    value: "ON",
    options: onOff,
    showConfirmationDialog: (question) => questions.push(question),
  });
  const toggle = page.getByRole("checkbox", { name: "Heating" });
  await tap(toggle);
  expect(questions).toHaveLength(1);
  questions[0].onCancel();
  await expect.element(toggle).toBeChecked();
  expect(reports).toEqual([]);

  await tapText("Heating");
  expect(questions).toHaveLength(2);
  expect(questions[1].message).toBe("Leave the building cold?");
  questions[1].onConfirm();
  await expect.element(toggle).not.toBeChecked();
  expect(reports).toEqual([["heating", false]]);
});

test("after a confirmation, `onChange` gets the setting as it was last rendered", async () => {
  const reports: string[] = [];
  let confirm = () => {};
  const drawList = (version: string) => (
    <SettingList
      settings={[
        {
          id: "heating",
          label: version,
          value: "ON",
          options: onOff,
          showConfirmationDialog: ({ onConfirm }) => {
            confirm = onConfirm;
          },
        },
      ]}
      onChange={({ label }) => reports.push(label)}
    />
  );
  const { redraw } = draw(drawList("old"));
  await tapText("old");
  redraw(drawList("new"));
  confirm();
  expect(reports).toEqual(["new"]);
});

test("a chosen option is reported with its own value, such as a number, even if the current value is a string", async () => {
  const reports = drawSetting({ id: "stages", label: "Stages", value: "1", options: stages });
  await tapText("Select A Value");
  await expect.element(page.getByText("Two stages")).toBeVisible();
  await tapText("Two stages");
  await expect.element(page.getByRole("button", { name: "Stages: Two stages" })).toBeVisible();
  expect(page.getByText("One stage").elements()).toEqual([]);
  expect(reports).toEqual([["stages", 2]]);
});

test("a long list of options opens scrolled to the current one", async () => {
  const hours = Array.from({ length: 48 }, (_, index) => ({ value: index, label: `${index} hours` }));
  drawSetting({ id: "pause", label: "Pause", value: 40, options: hours });
  await tapText("40 hours");
  await expect.element(page.getByText("40 hours").last()).toBeInViewport();
  await expect.element(page.getByText("0 hours", { exact: true })).not.toBeInViewport();
});
