/** The codes of a lock. The server accepts a change at once, but the lock needs some time to store it. */
import { find, findDevice, nextId } from "../account";
import { type Device, requireConnection } from "../devices/device";
import { type LockCode, refuseTakenCode } from "../devices/locks";
import { type FormField, offerForm } from "../offer_form";
import { type Call, on } from "../router";

function codeOf(call: Call): LockCode {
  return find(findDevice(call).codes ?? [], ({ id }) => id === Number(call.params.code), "code");
}

const fieldsOf = ({ name, code }: Partial<LockCode> = {}): FormField[] => [
  { name: "name", label: "Name", type: "text", value: name, required: true, maxLength: 20 },
  { name: "code", label: "Code", type: "number", value: code, required: true, length: 4 },
];

const newForm = offerForm({
  path: "/mobile/devices/:device/user_codes/new",
  commitTo: "POST /mobile/devices/:device/user_codes",
  title: "New User Code",
  fields: () => fieldsOf(),
  commit: (values, call) =>
    tellLock(call, "Sending the code", (lock) => {
      refuseTakenCode(lock, values.code);
      const codes = lock.codes ?? [];
      lock.codes = [...codes, { id: nextId(codes), ...values }];
    }),
});

const editForm = offerForm({
  path: "/mobile/devices/:device/user_codes/:code/edit",
  commitTo: "PUT /mobile/devices/:device/user_codes/:code",
  title: "Edit User Code",
  fields: (call) => fieldsOf(codeOf(call)),
  commit(values, call) {
    const edited = codeOf(call);
    return tellLock(call, "Sending the code", (lock) => {
      refuseTakenCode(lock, values.code, edited);
      Object.assign(edited, values);
    });
  },
});

function tellLock(call: Call, message: string, change: (lock: Device) => void) {
  const lock = findDevice(call);
  return call.work.start(() => {
    requireConnection(lock);
    change(lock);
  }, `${message} to ${lock.name}`);
}

on("GET /mobile/devices/:device/user_codes", (call) => {
  const { id: device, codes = [] } = findDevice(call);
  return {
    items: codes.map(({ id, name }) => ({ id, name, _links: { edit: editForm({ device, code: id }) } })),
    _links: { self: { href: call.path }, template: newForm({ device }) },
  };
});

on("DELETE /mobile/devices/:device/user_codes/:code", (call) => {
  const removed = codeOf(call);
  return tellLock(call, "Sending the removal", (lock) => {
    lock.codes = lock.codes?.filter((code) => code !== removed);
  });
});
