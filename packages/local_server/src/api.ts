/** The service's API: sign-in, session, buildings, devices and their actions. */
import type { Account, Building, Phone } from "./account";
import { BackgroundWork } from "./background_work";
import { type Device, findFeature } from "./features/feature";
import { Schedules } from "./features/schedules";
import { settle } from "./features/thermostat";
import { pageOf } from "./links";
import { Records } from "./records";
import { type Call, Refusal, Router } from "./router";

export class Api {
  readonly router = new Router();
  readonly work: BackgroundWork;
  readonly records: Records;
  readonly schedules: Schedules;

  constructor(
    readonly account: Account,
    private readonly address: () => string,
  ) {
    this.records = new Records(address);
    this.schedules = new Schedules(address);
    this.work = new BackgroundWork(address, this.router);
    this.addSignIn();
    this.addAccount();
    this.addBuildings();
    this.addDevices();
    this.addSchedules();
  }

  /** Signed-in paths want the phone's credentials. */
  answer(call: Omit<Call, "params">): unknown {
    const isOpen = /^\/(rack_pinger|mobile\/(accounts\/|activate))/.test(call.path);
    if (!isOpen) this.phoneOf(call);
    return this.router.answer(call);
  }

  findDevice(id: number): Device {
    const found = this.devices().find((device) => device.id === id);
    if (!found) throw new Refusal(404, "This device is no longer there.");
    return found;
  }

  private devices = (): Device[] =>
    this.account.buildings.flatMap(({ devices }) =>
      devices.flatMap((device) => [device, ...(device.members ?? [])]),
    );

  private phoneOf({ headers }: Pick<Call, "headers">): Phone {
    const phone = this.account.phones.find((each) => each.phone_id === headers["x-mobileid"]);
    if (phone && phone.api_key === headers["x-apikey"]) return phone;
    throw new Refusal(401, "This mobile device is not valid.");
  }

  private signIn(name = "Phone") {
    const number = this.account.phones.length + 1;
    const phone = {
      phone_id: String(1000 + number),
      api_key: `key-${crypto.randomUUID()}`,
      name,
      platform: "browser",
    };
    this.account.phones.push(phone);
    const { locale } = this.account;
    return { mobile_id: phone.phone_id, api_key: phone.api_key, setup_step: "complete", locale };
  }

  private addSignIn() {
    this.router.on("GET HEAD POST", "/rack_pinger", () => ({}));
    this.router.on("POST", "/mobile/accounts/sign_in", ({ body }) => {
      const { login, password } = this.account;
      if (body.login === login && body.password === password) return this.signIn(body.device_name);
      throw new Refusal(401, "Invalid username or password.");
    });
    this.router.on("POST", "/mobile/activate", ({ body }) => {
      const code = body.activation_key ?? body.activation_code ?? body.code;
      if (String(code).replaceAll(/\D/g, "") === this.account.activationCode) return this.signIn();
      throw new Refusal(401, "This activation code is not valid.");
    });
    this.router.on("POST", "/mobile/authenticate", ({ body }) => {
      if (body.login === this.account.login && body.password === this.account.password) return {};
      throw new Refusal(401, "Invalid username or password.");
    });
  }

  private addAccount() {
    this.router.on("GET POST", "/mobile/session", () => this.records.session(this.account));
    this.router.on("DELETE", "/mobile/session", (call) => {
      const phone = this.phoneOf(call);
      this.account.phones = this.account.phones.filter((each) => each !== phone);
      return {};
    });
    this.router.on("GET", "/mobile/account", () => this.records.account());
    this.router.on("PUT", "/mobile/settings", () => ({}));
    this.router.on("POST", "/mobile/register_for_push_notifications", () => ({}));
    this.router.on("POST", "/mobile/stream/reserve", () => this.records.stream());
    for (const empty of ["alerts", "news", "choices"]) {
      this.router.on("GET", `/mobile/${empty}`, () => ({ items: [] }));
    }
    this.router.on("GET", "/mobile/phones", () => ({
      items: this.account.phones.map((phone) => this.records.phone(phone)),
    }));
  }

  private building = ({ params }: Call): Building => {
    const found = this.account.buildings.find(({ id }) => id === Number(params.building));
    if (!found) throw new Refusal(404, "This building is no longer there.");
    return found;
  };

  private addBuildings() {
    const { records, router } = this;
    const path = "/mobile/houses/:building";
    router.on("GET", path, (call) => records.building(this.building(call)));
    router.on("PUT", path, (call) => {
      const building = this.building(call);
      building.name = call.body.name ?? building.name;
      building.postal_code = call.body.postal_code ?? building.postal_code;
      return records.building(building);
    });
    router.on("GET", `${path}/devices`, (call) => ({
      items: this.building(call).devices.map((device) => records.device(device)),
    }));
    router.on("GET", `${path}/modes`, (call) => {
      const building = this.building(call);
      return { items: building.modes.map((mode) => records.mode(building, mode)) };
    });
    router.on("POST", `${path}/modes/:mode/activate`, (call) => {
      this.building(call).currentMode = Number(call.params.mode);
      return {};
    });
    for (const empty of ["automations", "videos"])
      router.on("GET", `${path}/${empty}`, () => ({ items: [] }));
    const events = (href: string, all: Building["events"], call: Call) =>
      pageOf("event", href, all, Number(call.query.get("page") ?? 1));
    router.on("GET", `${path}/events`, (call) =>
      events(`${this.address()}${call.path}`, this.building(call).events, call),
    );
    router.on("GET", "/mobile/events", (call) => {
      const { id, name } = this.findDevice(Number(call.query.get("device_id")));
      const all = this.account.buildings.flatMap((building) => building.events);
      const own = all.filter((event) => event.device_name === name);
      return events(`${this.address()}/mobile/events?device_id=${id}`, own, call);
    });
  }

  private addDevices() {
    const path = "/mobile/devices/:device";
    const device = ({ params }: Call) => this.findDevice(Number(params.device));
    this.router.on("GET", path, (call) => this.records.device(device(call)));
    this.router.on("PUT", path, (call) => {
      const renamed = device(call);
      if (!call.body.name) throw new Refusal(422, "Name is required");
      renamed.name = call.body.name;
      return this.records.device(renamed);
    });
    this.router.on("GET", `${path}/user_codes`, () => ({ items: [] }));
    this.router.on("GET", `${path}/details`, (call) => device(call).details ?? {});
    this.router.on("POST", `${path}/settings/:type`, (call) => this.changeSetting(device(call), call));
    this.router.on("GET POST PUT", `${path}/:feature/:action`, (call) => this.act(device(call), call));
  }

  private changeSetting(device: Device, { params, body }: Call) {
    const setting = device.settings?.find(({ type }) => type === params.type);
    if (!setting) throw new Refusal(404, "This setting is no longer there.");
    const value = setting.values.find((each) => String(each) === String(body.value));
    if (value === undefined) throw new Refusal(422, `${setting.title} can't be ${body.value}.`);
    return this.work.start(() => {
      setting.value = value;
    });
  }

  private act(device: Device, { params, body }: Call): unknown {
    const feature = findFeature(device, params.feature);
    const action = feature?.actions[params.action];
    if (!feature || !action) throw new Refusal(404, `${device.name} can't do that.`);
    const named = (identifiers: unknown) =>
      this.devices().filter((each) => {
        const identifier = findFeature(each, "vantor")?.fields.device_identifier;
        return Array.isArray(identifiers) && identifiers.includes(identifier);
      });
    const { schedules } = this;
    const run = () => {
      const context = { device, fields: feature.fields, body, devices: named, schedules };
      return action.run(context) ?? this.records.device(device);
    };
    if (!action.isLong) return run();
    return this.work.start(run);
  }

  private addSchedules() {
    const { schedules } = this;
    this.router.on("GET", "/mobile/schedules", () => ({ items: schedules.listSaved() }));
    this.router.on("POST", "/mobile/schedules", ({ body }) => {
      schedules.save(body);
      return schedules.listSaved().at(-1);
    });
    this.router.on("DELETE", "/mobile/schedules/:id", ({ params }) => {
      schedules.delete(Number(params.id));
      return {};
    });
  }

  /** Changes a room's temperature as the weather would. */
  setTemperature(id: number, temperature: number): Device {
    const device = this.findDevice(id);
    const climate = findFeature(device, "thermostat");
    if (climate) climate.fields.temperature = temperature;
    settle(device);
    return device;
  }
}
