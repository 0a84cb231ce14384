import { ErrorReporter } from "orvela_mobile/error_reporter";
import { startSignedOutApp } from "orvela_mobile/testing/startApp";
import { draw } from "ov-components/testing/draw";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { makeLoaderComponent } from "./Loading";

startSignedOutApp();

const failure = page.getByText("Something went wrong", { exact: false });

afterEach(() => vi.useRealTimers());

test("a page whose code loads too slowly shows an error until it has loaded, but time asleep doesn't count", async () => {
  vi.useFakeTimers({ toFake: ["Date", "setTimeout", "clearTimeout"] });
  let arrive = (_: () => string) => {};
  const Late = makeLoaderComponent(() => new Promise<() => string>((resolve) => (arrive = resolve)));
  draw(<Late />);

  vi.setSystemTime(Date.now() + 60_000);
  await vi.advanceTimersByTimeAsync(30_000);
  await expect.poll(() => document.querySelector("[data-component-name=Spinner]")).not.toBeNull();

  await vi.advanceTimersByTimeAsync(30_000);
  await expect.element(failure.first()).toBeInTheDocument();
  arrive(() => "Here it is");
  await expect.element(page.getByText("Here it is")).toBeInTheDocument();
  await expect.element(failure).not.toBeInTheDocument();
});

test("a page whose code can't be loaded shows an error, which is only reported once", async () => {
  const Broken = makeLoaderComponent(() => Promise.reject(new Error("Not there")));
  draw(
    <>
      <Broken />
      <Broken />
    </>,
  );
  await expect.poll(() => failure.elements()).toHaveLength(2);
  expect(ErrorReporter.reports.map(({ message }) => message)).toEqual(["Not there"]);
  ErrorReporter.reset();
});
