import { history } from "orvela_mobile/history";
import { PlatformInterface } from "orvela_mobile/platform";
import { expectText, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { pressKey } from "ov-components/testing/realInput";
import { beforeEach, expect, test, vi } from "vitest";

const { open } = startSignedInApp();
const details = { pin: "1234", statusUrl: "/status", cancelLink: null, childSchemaLink: null };
const given = {
  // Returns a fake URL for every video of the wizard.
  wizardVideos: new Proxy({}, { get: (_, name) => `data:video/mp4,${String(name)}` }) as never,
  fetchEnrollmentDetails: vi.fn(async () => details),
  onWizardFinish: vi.fn(),
  onWizardLeave: vi.fn(),
};

async function openWizard({ canReachThermostat = true } = {}) {
  vi.clearAllMocks();
  vi.spyOn(PlatformInterface, "canUseNativeHTTP").mockReturnValue(canReachThermostat);
  vi.spyOn(PlatformInterface, "canDo508OpenAuthEncryption").mockReturnValue(canReachThermostat);
  await open();
  history.push("/app/kv508/enrollment-wizard", given);
}

beforeEach(() => void given.fetchEnrollmentDetails.mockResolvedValue(details));

test("the enrolment details are only fetched once, each step shows its own video, and Back skips the spinner", async () => {
  await openWizard();
  await expectText("You will have 10 minutes");
  await press("Continue");
  await expectText("press the 'Menu' button again");
  await expectText("9:5");
  const getClip = () => document.querySelector("video")?.src;
  expect(getClip()).toContain("openMenu");
  await press("Continue");
  await expectText("until you see 'WIFI'");
  expect(getClip()).toContain("selectWifi");

  await press("Back");
  await press("Back");
  await expectText("You will have 10 minutes");
  await press("Continue");
  await expectText("press the 'Menu' button again");
  expect(given.fetchEnrollmentDetails).toHaveBeenCalledOnce();
  expect(given.onWizardLeave).not.toHaveBeenCalled();
});

test("if the enrolment details can't be fetched, a message is shown, and the user can go back and try again", async () => {
  given.fetchEnrollmentDetails.mockRejectedValue(new Error("no pin"));
  await openWizard();
  await press("Continue");
  await expectText("Please try again later.");
  given.fetchEnrollmentDetails.mockResolvedValue(details);
  await press("Back");
  await press("Continue");
  await expectText("press the 'Menu' button again");
});

test("when the time is up, the user can restart the enrolment", async () => {
  await openWizard();
  await press("Continue");
  await expectText("9:5");
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 600_000);
  await press("Restart");
  await expectText("Press the 'Done' button three times");
  await press("Start Over");
  await press("Continue");
  await expect.poll(() => given.fetchEnrollmentDetails.mock.calls.length).toBe(2);
});

test("on a phone that can't reach the thermostat, the wizard says so, and Back closes it", async () => {
  await openWizard({ canReachThermostat: false });
  await expectText("Please install and use the Orvela app on a compatible device.");
  await pressKey("Escape");
  await expect.poll(() => history.location.pathname).toBe("/app/home");
  expect(given.onWizardLeave).toHaveBeenCalledOnce();
});
