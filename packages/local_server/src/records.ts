/** Records as the service sends them: what it keeps, plus the links to what can be done. */
import type { Account, Building, Mode } from "./account";
import type { Action, Device, Feature } from "./features/feature";
import { visibleClimate } from "./features/thermostat";
import { collectionLink, type LinkRecord, pageOf, resourceLink } from "./links";

/** The form by which a resource's name is changed. */
const nameSchema = (href: string, fields: Record<string, unknown>[]) => ({
  fields,
  _links: {
    self: { href: `${href}/edit` },
    commit: { href, method: "PUT", data: { _links: { self: { href } } } },
  },
});

const textField = (name: string, label: string, value = "") => ({
  name,
  label,
  type: "text",
  value,
  required: true,
});

export class Records {
  constructor(private readonly address: () => string) {}

  private at = (path: string) => `${this.address()}/mobile/${path}`;

  session(account: Account) {
    const children: LinkRecord[] = account.buildings.map(({ id, name }) =>
      resourceLink("location", this.at(`houses/${id}`), { id, name }),
    );
    children.push(
      collectionLink(
        "phone",
        this.at("phones"),
        account.phones.map((phone) => this.phone(phone)),
      ),
      collectionLink("alert", this.at("alerts"), []),
      collectionLink("news", this.at("news"), []),
      collectionLink("choice", this.at("choices"), []),
    );
    return {
      can_control_automations: true,
      can_manage_locks: true,
      can_view_videos: true,
      can_receive_notifications: true,
      is_activated_by_activation_code: 0,
      _links: {
        self: { href: this.at("session") },
        child: children,
        parent: resourceLink("account", this.at("account"), this.account()),
        stream: this.stream(),
      },
    };
  }

  stream() {
    return {
      href: `${this.address().replace(/^http/, "ws")}/mobile/stream`,
      type: "text/event-stream",
      data: { reconnect_href: this.at("stream/reserve") },
    };
  }

  account() {
    return {
      first_name: "Robin",
      video_storage_quota: 5e9,
      video_storage_used: 1.2e9,
      video_storage_saved: 4e8,
      _links: { self: { href: this.at("account") } },
    };
  }

  phone({ phone_id, name, platform }: Account["phones"][number]) {
    const href = this.at(`phones/${phone_id}`);
    return { phone_id, name, platform, is_activated: true, can_activate: false, _links: { self: { href } } };
  }

  building(building: Building) {
    const { id, name, postal_code } = building;
    const href = this.at(`houses/${id}`);
    const fields = [textField("name", "Name", name), textField("postal_code", "Postal Code", postal_code)];
    return {
      id,
      name,
      postal_code,
      _links: {
        self: { href },
        edit: { href: `${href}/edit`, data: nameSchema(href, fields) },
        child: [
          collectionLink(
            "mode",
            `${href}/modes`,
            building.modes.map((mode) => this.mode(building, mode)),
          ),
          collectionLink(
            "device",
            `${href}/devices`,
            building.devices.map((device) => this.device(device)),
          ),
          collectionLink("automation", `${href}/automations`, []),
          {
            ...collectionLink("event", `${href}/events`),
            data: pageOf("event", `${href}/events`, building.events, 1),
          },
          collectionLink("video", `${href}/videos`, []),
        ],
      },
    };
  }

  mode(building: Building, { id, name, icon }: Mode) {
    const href = this.at(`houses/${building.id}/modes/${id}`);
    return { id, name, icon, current_mode: id === building.currentMode, _links: { self: { href } } };
  }

  device(device: Device): Record<string, unknown> {
    const { id, name, type, icon, fields, members, settings = [] } = device;
    const href = this.at(`devices/${id}`);
    return {
      id,
      name,
      type,
      icon,
      ...fields,
      features: device.features.map((feature) => this.feature(device, feature)),
      settings: settings.map(({ type, title, labels, values, value }) => {
        const options = values.map((value, i) => ({ value, label: labels[i] }));
        const self = { href: `${href}/settings/${type}` };
        return { type, title, labels, values, options, current_value: value, value, _links: { self } };
      }),
      _links: {
        self: { href },
        filter_events: { href: `${this.address()}/mobile/events?device_id=${id}` },
        edit: { href: `${href}/edit`, data: nameSchema(href, [textField("name", "Name", name)]) },
        ...(device.details && { details: { href: `${href}/details` } }),
        ...(members && { child: members.map((member) => ({ data: this.device(member) })) }),
      },
    };
  }

  private feature(device: Device, { name, fields, actions, addresses }: Feature) {
    const shown = name === "thermostat" ? visibleClimate(device, fields) : fields;
    const links = Object.entries(actions).map(([action, { method = "POST", link }]: [string, Action]) => [
      action,
      { href: this.at(`devices/${device.id}/${name}/${action}`), method, ...link },
    ]);
    const linked = addresses?.(this.at);
    return { name, ...shown, ...linked, actions: Object.fromEntries(links) };
  }
}
