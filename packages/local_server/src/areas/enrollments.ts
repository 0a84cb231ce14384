/** Enrolment of new devices: a form for each kind, the code to enter at the device, and the progress. */
import { type Building, findBuilding, listDevices, nextId } from "../account";
import { defineArea } from "../area";
import type { Device } from "../devices/device";
import { thermostat } from "../devices/thermostat";
import { type FormField, takeValues } from "../offer_form";
import { Raw, Refusal } from "../reply";
import { type Call, on } from "../router";

declare module "../account" {
  interface Account {
    /** Maps the code or PIN with which a new device identifies itself to the data of its enrolment. */
    enrollments: Map<string, Enrollment>;
  }
}

interface Enrollment {
  building: Building;
  name: string;
  /** When the app first requested the progress of the enrolment, in milliseconds since 1970. */
  startedAt?: number;
  device?: Device;
}

/** A device with this name can't be enrolled, so that developers can try the failure. */
const LOST = "Lost";

/**
 * How long the simulated user needs to enter the code (`TYPING`) and the thermostat to connect (`CONNECTING`). The
 * unit is the duration of any other long-running request.
 */
const TYPING = 8;
const CONNECTING = 8;

defineArea({
  start: () => ({ enrollments: new Map() }),
  links: {
    newDevice: ({ id }) => ({
      "child-schema": {
        data: { label: "Device", _links: { next: { href: `/mobile/houses/${id}/enrollables` } } },
      },
    }),
  },
  hint: () => `New devices: a thermostat with the name "${LOST}" is never found`,
});

const nameField: FormField = { name: "name", label: "Name", type: "text", required: true, maxLength: 40 };
const fields: FormField[] = [{ ...nameField, value: "New Thermostat" }];

on("GET /mobile/houses/:building/enrollables", ({ params }) => {
  const icon = { name: "thermostat" };
  const house = `/mobile/houses/${params.building}`;
  /**
   * Creates the option for a kind of device that is set up with a wizard of the app instead of a form of the server.
   */
  const offerWizard = (title: string, clientside_enrollment_method: string) => ({
    data: {
      title,
      icon,
      clientside_enrollment_method,
      _links: { details: { href: `${house}/enrollments/${encodeURIComponent(title)}` } },
    },
  });
  const commit = { href: `${house}/enrollments`, method: "POST" };
  return {
    title: "Which device do you want to connect?",
    _links: {
      "child-schema": [
        { data: { title: "Thermostat", icon, fields, _links: { commit } } },
        offerWizard("KV508 Thermostat", "KV508EnrollmentWizard"),
        offerWizard("Zephlin", "ZephlinEnrollmentWizard"),
      ],
    },
  };
});

on("POST /mobile/houses/:building/enrollments", (call) =>
  takeValues(fields, call.body, ({ name }) => {
    if (listDevices(call.account).some((device) => device.name === name)) {
      return { serverErrors: { name: ["There is another device with this name"] } };
    }
    const code = prepare(call, name);
    const href = `/mobile/enrollments/${code}`;
    return {
      instructions_html: `<h2>Enter ${code}</h2>On the thermostat, open <b>Menu</b>, then <b>Enroll</b>, and enter this code.`,
      initial_timeout: 600,
      polling_path: href,
      cancel_url: `${href}/cancel`,
      _links: { self: { href } },
    };
  }),
);

on("GET /mobile/houses/:building/enrollments/:kind", (call) => {
  const pin = prepare(call, call.params.kind);
  const href = `/mobile/enrollments/${pin}`;
  return {
    enrollment_pin: pin,
    enrollment_status: { polling_path: href },
    _links: {
      cancel: { href: `${href}/cancel`, method: "POST" },
      "child-schema": { href: `${href}/device`, method: "GET" },
    },
  };
});

function prepare(call: Call, name: string): string {
  const { enrollments } = call.account;
  const code = String(48213 + enrollments.size);
  enrollments.set(code, { building: findBuilding(call), name });
  return code;
}

function findEnrollment({ account, params }: Call): Enrollment {
  const enrollment = account.enrollments.get(params.code);
  if (!enrollment) throw new Refusal(404, "This code is no longer valid.");
  return enrollment;
}

on("GET /mobile/enrollments/:code", (call) => {
  const enrollment = findEnrollment(call);
  enrollment.startedAt ??= Date.now();
  const passed = (Date.now() - enrollment.startedAt) / call.work.duration;
  if (passed < TYPING) return new Raw({ status: "waiting" });
  if (enrollment.name === LOST) return new Raw({ status: "error", options: { reason: "timeout" } });
  const completed_steps = Math.floor(passed - TYPING) + 1;
  if (completed_steps <= CONNECTING) {
    const progress = { completed_steps, total_steps: CONNECTING };
    return new Raw({ status: "update", options: { message: `Connecting ${enrollment.name}...`, progress } });
  }
  enrollment.device ??= addThermostat(enrollment, call);
  return new Raw({ status: "success", options: {} });
});

function addThermostat({ building, name }: Enrollment, { account }: Call): Device {
  const device = thermostat({ id: nextId(listDevices(account)), name, temperature: 71 });
  building.devices.push(device);
  return device;
}

on("POST /mobile/enrollments/:code/cancel", (call) => {
  findEnrollment(call);
  call.account.enrollments.delete(call.params.code);
  return {};
});

/** The form in which the user can rename a device that has just been enrolled. */
on("GET /mobile/enrollments/:code/device", (call) => ({
  fields: [{ ...nameField, value: findEnrollment(call).name }],
  _links: { commit: { href: call.path, method: "PUT" } },
}));

on("PUT /mobile/enrollments/:code/device", (call) =>
  takeValues(
    [nameField],
    call.body,
    (values) => void Object.assign(findEnrollment(call).device ?? {}, values),
  ),
);
