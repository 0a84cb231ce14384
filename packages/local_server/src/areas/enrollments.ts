/** New devices: a form for each kind, a code for the person at the device, and word of how it goes. */
import { type Building, findBuilding, listDevices } from "../account";
import { defineArea } from "../area";
import { thermostat } from "../devices/thermostat";
import { type FormField, takeValues } from "../offer_form";
import { Raw, Refusal } from "../reply";
import { type Call, on } from "../router";

declare module "../account" {
  interface Account {
    enrollments: Map<string, Enrollment>;
  }
}

interface Enrollment {
  building: Building;
  name: string;
  startedAt: number;
  isDone?: boolean;
}

/** Nobody finds a device of this name. */
const LOST = "Lost";

/** How long somebody takes to type in the code, and the device to answer: in multiples of other long work. */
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

const fields: FormField[] = [
  { name: "name", label: "Name", type: "text", value: "New Thermostat", required: true, maxLength: 40 },
];

on("GET /mobile/houses/:building/enrollables", ({ params }) => ({
  title: "Which device do you want to connect?",
  _links: {
    "child-schema": {
      data: {
        title: "Thermostat",
        icon: { name: "thermostat" },
        fields,
        _links: { commit: { href: `/mobile/houses/${params.building}/enrollments`, method: "POST" } },
      },
    },
  },
}));

on("POST /mobile/houses/:building/enrollments", (call) =>
  takeValues(fields, call.body, ({ name }) => {
    const { enrollments } = call.account;
    if (listDevices(call.account).some((device) => device.name === name)) {
      return { serverErrors: { name: ["There is another device with this name"] } };
    }
    const code = String(48213 + enrollments.size);
    enrollments.set(code, { building: findBuilding(call), name, startedAt: Date.now() });
    return {
      instructions_html: `<h2>Enter ${code}</h2>On the thermostat, open <b>Menu</b>, then <b>Enroll</b>, and enter this code.`,
      initial_timeout: 600,
      polling_path: `/mobile/enrollments/${code}`,
      cancel_url: `/mobile/enrollments/${code}/cancel`,
    };
  }),
);

function findEnrollment({ account, params }: Call): Enrollment {
  const enrollment = account.enrollments.get(params.code);
  if (!enrollment) throw new Refusal(404, "This code is no longer valid.");
  return enrollment;
}

on("GET /mobile/enrollments/:code", (call) => {
  const enrollment = findEnrollment(call);
  const { name, startedAt } = enrollment;
  const passed = (Date.now() - startedAt) / call.work.duration;
  if (passed < TYPING) return new Raw({ status: "waiting" });
  if (name === LOST) return new Raw({ status: "error", options: { reason: "timeout" } });
  const completed_steps = Math.floor(passed - TYPING) + 1;
  if (completed_steps <= CONNECTING) {
    const progress = { completed_steps, total_steps: CONNECTING };
    return new Raw({ status: "update", options: { message: `Connecting ${name}...`, progress } });
  }
  if (!enrollment.isDone) complete(enrollment, call);
  return new Raw({ status: "success", options: {} });
});

function complete(enrollment: Enrollment, { account }: Call): void {
  const id = Math.max(...listDevices(account).map((device) => device.id)) + 1;
  enrollment.building.devices.push(thermostat({ id, name: enrollment.name, temperature: 71 }));
  enrollment.isDone = true;
}

on("POST /mobile/enrollments/:code/cancel", (call) => {
  findEnrollment(call);
  call.account.enrollments.delete(call.params.code);
  return {};
});
