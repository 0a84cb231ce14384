import { field } from "orvela_mobile/testing/screen";
import "orvela_mobile/flux_like/action_handlers/spinner";
import { SchemaFieldsFormManager } from "orvela_mobile/components/SchemaFieldsFormManager";
import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import { setHistory } from "orvela_mobile/history";
import { createHistory } from "orvela_mobile/history/createHistory";
import { http } from "orvela_mobile/http/client";
import { Schema } from "orvela_mobile/models/schema";
import { draw } from "ov-components/testing/draw";
import { pressKey } from "ov-components/testing/realInput";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { EditPageFrame } from "./EditPageFrame";

const sent: string[] = [];
let answerId: number;

beforeEach(() => {
  sent.length = 0;
  setHistory(createHistory());
  answerId = http.intercept({
    url: "rooms/7",
    reply({ data }) {
      const { name } = JSON.parse(String(data));
      sent.push(name);
      return JSON.stringify({ result: { serverErrors: name === "Lobby" ? { name: "Name is taken" } : {} } });
    },
  });
});
afterEach(() => http.clearIntercept(answerId));

test.each([
  ["SchemaFieldsFormManager", SchemaFieldsFormManager],
  ["SchemaForm", SchemaForm],
])("%s: after an error, the page stays open and the form can be saved again", async (_form, Form) => {
  const schema = new Schema(
    {
      title: "Edit Room",
      fields: [{ name: "name", type: "text", label: "Name", required: true }],
      _links: { commit: { href: "rooms/7", method: "PUT" } },
    },
    { parse: true },
  );
  let commits = 0;
  draw(
    <EditPageFrame name="RoomEditPage" schema={schema} onCommitted={() => commits++}>
      {(form) => <Form ref={form} schema={schema} />}
    </EditPageFrame>,
  );
  const name = field("Name");
  const save = page.getByRole("button", { name: "Save" });

  await userEvent.click(save);
  await expect.element(name).toHaveAccessibleDescription("Name is required");
  await userEvent.fill(name, "Lobby");
  await userEvent.click(save);
  await expect.element(name).toHaveAccessibleDescription("Name is taken");
  expect([sent, commits]).toEqual([["Lobby"], 0]);

  await userEvent.fill(name, "Hall");
  (save.element() as HTMLElement).focus();
  // Stops the timers, so that the server can't reply before Enter is pressed a second time.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  await pressKey("Enter");
  await pressKey("Enter");
  vi.advanceTimersByTime(http.answerDelay);
  vi.useRealTimers();
  await expect.poll(() => commits).toBe(1);
  expect(sent).toEqual(["Lobby", "Hall"]);
});
