import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import { Choice } from "orvela_mobile/models/choice";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { draw } from "ov-components/testing/draw";
import { find } from "ov-components/testing/find";
import { centerOf, finger } from "ov-components/testing/realInput";
import { afterTap, tap } from "ov-components/testing/tap";
import { useState } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { ChoicesBanner } from "./ChoicesBanner";

const HOST = "https://api.example";
const record = (id: string, buttons: object[] = []) => ({
  id,
  title: `Title ${id}`,
  text: `<b>Bold</b> <img src="x" onerror="alert(1)"> <a href="https://help.example">Help</a>`,
  persistence_text: `Strip ${id}`,
  buttons,
});

function Banner({ records }: { records: object[] }) {
  const [choices] = useState(() => {
    const collection = new BaseCollection<Choice>(null, { model: Choice });
    collection.set(records, { parse: true });
    return collection;
  });
  const [isOpeningRequested, setIsOpeningRequested] = useState(true);
  return (
    <ChoicesBanner
      choices={[...choices]}
      isOpeningRequested={isOpeningRequested}
      onDismiss={() => setIsOpeningRequested(false)}
    />
  );
}

const dialogTitle = () => find("[data-component-name=Dialog] h1")?.textContent;
const button = (name: string) => page.getByRole("button", { name });

const toasts: string[] = [];
const owner = {};
beforeEach(() => {
  toasts.length = 0;
  Dispatch.on("SHOW_TOAST", (message) => toasts.push(message), owner);
  LocalSettings.setHost(HOST);
  LocalSettings.setMobileIdAndApiKey("7001", "secret");
});
afterEach(() => {
  Dispatch.off(null, null, owner);
  vi.restoreAllMocks();
});

test("the first choice opens by itself, and the others with a tap on their banner", async () => {
  draw(<Banner records={[record("1", [{ action: "dismiss", text: "Later" }]), record("2")]} />);
  await expect.poll(dialogTitle).toBe("Title 1");
  const text = find("[data-component-name=Dialog] b")?.parentElement as HTMLElement;
  expect(text.querySelector("img")?.hasAttribute("onerror")).toBe(false);
  expect(text.querySelector("a")?.target).toBe("_blank");

  await tap(button("Later"));
  await expect.poll(dialogTitle).toBeUndefined();
  await tap(button("Strip 2"));
  await expect.poll(dialogTitle).toBe("Title 2");
});

test.each([
  ["the dialog closes if the server accepts the answer", `${HOST}/yes`, { success: true }, [], "secret"],
  [
    "the reason for a refusal is shown",
    `${HOST}/yes`,
    { success: false, error: { message: "Too late." } },
    ["Too late."],
    "secret",
  ],
  ["a refusal without a reason shows an error", `${HOST}/yes`, {}, ["An error occurred."], "secret"],
  ["a lost answer shows an error", `${HOST}/yes`, undefined, ["An error occurred."], "secret"],
  ["the API key isn't sent to other servers", "https://other.example/yes", { success: true }, [], null],
])("%s", async (_behaviour, href, reply, expectedToasts, apiKey) => {
  const requests: (string | null)[] = [];
  let letServerAnswer = () => {};
  const isServerReady = new Promise<void>((resolve) => {
    letServerAnswer = resolve;
  });
  vi.spyOn(window, "fetch").mockImplementation(async (_url, init) => {
    requests.push(new Headers(init?.headers).get("X-ApiKey"));
    await isServerReady;
    if (!reply) throw new TypeError("Failed to fetch");
    return Response.json(reply);
  });
  draw(<Banner records={[record("1", [{ action: "href", text: "Yes", href }])]} />);
  await expect.poll(dialogTitle).toBe("Title 1");
  const place = centerOf(button("Yes").element());
  await tap(button("Yes"));
  await expect.poll(() => requests).toHaveLength(1);
  // Taps a second time before the server replies.
  await finger.tap(place);
  await afterTap();
  letServerAnswer();
  await expect.poll(dialogTitle).toBeUndefined();
  expect(requests).toEqual([apiKey]);
  expect(toasts).toEqual(expectedToasts);
});
