/** Tests which step follows after each outcome of a wizard's step, and what the history then contains. */
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { initialState } from "orvela_mobile/flux_like/store/initial_state";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { placeThermostat, placeZephlin, speedUpTimers } from "orvela_mobile/testing/accessPoints";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { afterEach, expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
let stopHurry = () => {};
afterEach(() => stopHurry());

interface Circumstances {
  /** Changes to the data that the wizard has collected. Without changes, these are the data of a successful run. */
  record?: object;
  /** The name of the button to press. */
  press?: string;
  isDeviceReachable?: boolean;
  /** The server's status of the enrolment. */
  status?: object;
  /** The time of the server's last contact with the device, or "silence" if the server doesn't answer. */
  lastUpdate?: string;
}

const KEY = "4C07A9E21F";
const link = { href: "/form" };
const success = { status: "success" };
const failure = { status: "error", options: { message: "No" } };

const wizards = {
  kv508Enrollment: ["/app/kv508/enrollment-wizard", "00_prepare_enrollment/StepEnrollmentOverview"],
  kv508WifiConfiguration: ["/app/kv508/wifi-configuration-wizard", "00_overview/StepConfigurationOverview"],
  zephlinEnrollment: ["/app/zephlin/enrollment-wizard", "00_prepare_enrollment/StepEnrollmentOverview"],
  zephlinWifiConfiguration: [
    "/app/zephlin/wifi-configuration-wizard",
    "00_overview/StepConfigurationOverview",
  ],
} as const;

/** The wizard, the step that is tested, the circumstances, and the expected history with the current step last. */
const cases: [keyof typeof wizards, string, Circumstances, string][] = [
  [
    "kv508Enrollment",
    "00_prepare_enrollment/SpinnerFetchEnrollmentDetailsFromOrvela",
    {},
    "StepEnrollmentOverview StepPressMenuButtonOn508",
  ],
  [
    "kv508Enrollment",
    "02_connect_device_to_thermostat/Spinner508ScansForWifiNetworks",
    {},
    "StepEnrollmentOverview StepLookForUserKey",
  ],
  [
    "kv508Enrollment",
    "02_connect_device_to_thermostat/Spinner508ScansForWifiNetworks",
    { isDeviceReachable: false },
    "StepEnrollmentOverview ErrorCouldNotConnectTo508AdHoc",
  ],
  [
    "kv508Enrollment",
    "02_connect_device_to_thermostat/SpinnerVerifyUserKey",
    {},
    "StepEnrollmentOverview StepSuccessfullyConnectedTo508AdHoc",
  ],
  [
    "kv508Enrollment",
    "02_connect_device_to_thermostat/SpinnerVerifyUserKey",
    { record: { userKey: "0000000000" } },
    "StepEnrollmentOverview ErrorInvalidUserKey",
  ],
  [
    "kv508Enrollment",
    "02_connect_device_to_thermostat/SpinnerSendConnectionPinTo508",
    { isDeviceReachable: false },
    "StepEnrollmentOverview ErrorCouldNotConnectTo508AdHoc",
  ],
  [
    "kv508Enrollment",
    "04_thermostat_connects_to_orvela/Spinner508ConnectsToWifiNetworkAndOrvela",
    { status: success },
    "Step508SuccessfullyConnected",
  ],
  [
    "kv508Enrollment",
    "04_thermostat_connects_to_orvela/Spinner508ConnectsToWifiNetworkAndOrvela",
    { status: success, record: { childSchemaLink: link } },
    "Step508SuccessfullyConnected",
  ],
  [
    "kv508Enrollment",
    "04_thermostat_connects_to_orvela/Spinner508ConnectsToWifiNetworkAndOrvela",
    { status: failure },
    "StepEnrollmentOverview ErrorServerSaidThatEnrollmentFailed",
  ],
  [
    "kv508Enrollment",
    "errors/ErrorServerSaidThatEnrollmentFailed",
    { press: "Continue" },
    "StepEnrollmentOverview StepReturnTo508HomeScreen",
  ],
  [
    "kv508Enrollment",
    "05_recovery/StepReturnTo508HomeScreen",
    { press: "Start Over" },
    "StepEnrollmentOverview",
  ],

  [
    "kv508WifiConfiguration",
    "03_connect_device_to_thermostat/SpinnerVerifyUserKey",
    { record: { networks: null } },
    "StepConfigurationOverview StepSuccessfullyConnectedTo508AdHoc",
  ],
  [
    "kv508WifiConfiguration",
    "03_connect_device_to_thermostat/SpinnerVerifyUserKey",
    { isDeviceReachable: false },
    "StepConfigurationOverview ErrorCouldNotConnectTo508AdHoc",
  ],
  [
    "kv508WifiConfiguration",
    "05_thermostat_connects_to_orvela/Spinner508ConnectsToNewWifiNetwork",
    {},
    "StepConfigurationOverview Spinner508ConnectsToNewWifiNetwork Step508SuccessfullyReconnectedWithNewWifiNetwork",
  ],
  [
    "kv508WifiConfiguration",
    "05_thermostat_connects_to_orvela/Spinner508ConnectsToNewWifiNetwork",
    { lastUpdate: "never" },
    "StepConfigurationOverview Spinner508ConnectsToNewWifiNetwork ErrorThermostatDidNotReconnect",
  ],
  [
    "kv508WifiConfiguration",
    "05_thermostat_connects_to_orvela/Spinner508ConnectsToNewWifiNetwork",
    { lastUpdate: "silence" },
    "StepConfigurationOverview Spinner508ConnectsToNewWifiNetwork ErrorThermostatDidNotReconnect",
  ],
  [
    "kv508WifiConfiguration",
    "errors/ErrorThermostatDidNotReconnect",
    { press: "Start Over" },
    "StepConfigurationOverview",
  ],

  [
    "zephlinEnrollment",
    "02_connect_device_to_zephlin/SpinnerSendConnectionPinToZephlin",
    {},
    "StepEnrollmentOverview StepSuccessfullyConnectedToZephlinAP",
  ],
  [
    "zephlinEnrollment",
    "02_connect_device_to_zephlin/SpinnerSendConnectionPinToZephlin",
    { isDeviceReachable: false },
    "StepEnrollmentOverview ErrorCouldNotTalkToZephlin",
  ],
  [
    "zephlinEnrollment",
    "04_zephlin_connects_to_orvela/SpinnerZephlinConnectsToWifiNetworkAndOrvela",
    { status: success },
    "StepZephlinSuccessfullyConnected",
  ],
  [
    "zephlinEnrollment",
    "04_zephlin_connects_to_orvela/SpinnerZephlinConnectsToWifiNetworkAndOrvela",
    { status: failure },
    "StepEnrollmentOverview ErrorServerSaidThatEnrollmentFailed",
  ],
  [
    "zephlinEnrollment",
    "errors/ErrorServerSaidThatEnrollmentFailed",
    { press: "Continue" },
    "StepEnrollmentOverview",
  ],

  [
    "zephlinWifiConfiguration",
    "02_connect_device_to_zephlin/SpinnerTestCanTalkToZephlin",
    {},
    "StepConfigurationOverview StepSuccessfullyConnectedToZephlinAP",
  ],
  [
    "zephlinWifiConfiguration",
    "03_choose_wifi_network_for_zephlin/SpinnerZephlinScansForWifiNetworks",
    { record: { networks: null } },
    "StepConfigurationOverview StepChooseWifiNetworkForZephlinToConnectTo",
  ],
  [
    "zephlinWifiConfiguration",
    "03_choose_wifi_network_for_zephlin/SpinnerZephlinScansForWifiNetworks",
    { record: { networks: null }, isDeviceReachable: false },
    "StepConfigurationOverview ErrorZephlinFailedToScanForNetworks",
  ],
  [
    "zephlinWifiConfiguration",
    "04_zephlin_connects_to_orvela/SpinnerZephlinConnectsToNewWifiNetwork",
    {},
    "StepZephlinSuccessfullyReconnectedWithNewWifiNetwork",
  ],
  [
    "zephlinWifiConfiguration",
    "04_zephlin_connects_to_orvela/SpinnerZephlinConnectsToNewWifiNetwork",
    { isDeviceReachable: false },
    "StepConfigurationOverview SpinnerZephlinConnectsToNewWifiNetwork ErrorZephlinDidNotReconnect",
  ],
];

test.each(cases)("%s: the right step follows %s with %o", async (name, step, circumstances, expected) => {
  const { record, press, isDeviceReachable = true, status, lastUpdate = "2099-01-01" } = circumstances;
  stopHurry = speedUpTimers(lastUpdate === "silence" ? Number.POSITIVE_INFINITY : undefined);
  const [base, firstStep] = wizards[name];
  const device = name.startsWith("kv508") ? placeThermostat({ key: KEY }) : placeZephlin();
  device.isReachable = isDeviceReachable;
  await open();
  if (status) server.misbehave("/status", { body: JSON.stringify(status) });

  setValueAtPath(name as "kv508Enrollment", {
    ...initialState.kv508Enrollment,
    pin: "1234",
    statusUrl: `${server.address}/status`,
    userKey: KEY,
    networks: [],
    chosenNetwork: { ssid: "Home", security: "OPEN" },
    ...record,
  });
  const given = {
    wizardVideos: {},
    fetchEnrollmentDetails: async () => ({ pin: "1234" }),
    fetchDeviceLastUpdateTime: () =>
      lastUpdate === "silence" ? new Promise(() => {}) : Promise.resolve(new Date(lastUpdate)),
  };
  clearHistoryAndPush("/app/home");
  for (const path of [firstStep, step]) {
    (history.push as (path: string, state: unknown) => void)(`${base}/${path}`, given);
  }

  if (press) await tap(page.getByRole("button", { name: press, exact: true }).last());
  const getWayBack = () =>
    history.entries.slice(1, history.index + 1).map(({ pathname }) => pathname.split("/").at(-1));
  await expect.poll(() => getWayBack().join(" ")).toBe(expected);
});
