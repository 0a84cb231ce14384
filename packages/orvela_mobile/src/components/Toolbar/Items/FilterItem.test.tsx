import { DateRangeFilterSchema } from "orvela_mobile/models/date_range_filter_schema";
import { Toolbar } from "ov-components/Toolbar";
import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { FilterItem } from "./FilterItem";

test("a filter with an invalid date shows an error, and is only applied after the date was corrected", async () => {
  const heard: string[] = [];
  const schema = new DateRangeFilterSchema(
    {
      fields: [
        { name: "start_date", type: "date", label: "From", value: "2026-05-02" },
        { name: "end_date", type: "date", label: "To", value: "2026-05-01" },
      ],
    },
    { parse: true },
  );
  draw(
    <Toolbar>
      <FilterItem
        filterSchema={schema}
        onApplyFilter={() => heard.push("apply")}
        onClearFilter={() => heard.push("clear")}
      />
    </Toolbar>,
  );
  await userEvent.click(page.getByRole("button", { name: "Filter" }));
  await userEvent.click(page.getByRole("button", { name: "Clear" }));
  await userEvent.click(page.getByRole("button", { name: "Apply" }));
  await expect.element(page.getByText("Date too early", { exact: true })).toBeVisible();
  expect(heard).toEqual(["clear"]);

  await userEvent.fill(page.getByLabelText("To"), "2026-05-03");
  await userEvent.click(page.getByRole("button", { name: "Apply" }));
  await expect.element(page.getByLabelText("To")).not.toBeInTheDocument();
  expect(heard).toEqual(["clear", "apply"]);
});
