import { expect, test } from "vitest";
import { describeLocation } from "./describeLocation";

const describeState = (state: object) => describeLocation({ pathname: "/signup/survey", key: "7", state });

test("the description of the page contains no credentials", () => {
  const text = describeState({
    mobileId: "7001",
    apiKey: "secret",
    user: { password: "secret" },
    step: "survey",
  });
  expect(JSON.parse(text)).toEqual({
    pathname: "/signup/survey",
    key: "7",
    state: { mobileId: "[hidden]", apiKey: "[hidden]", user: { password: "[hidden]" }, step: "survey" },
  });
});

test("page arguments that can't be converted to JSON cause no error", () => {
  const device: { group?: object } = {};
  device.group = { device };
  expect(JSON.parse(describeState({ device }))).toHaveProperty("pathname", "/signup/survey");
});
