/** Devices as the server sends them, before anybody has read them. */
import { listLinks } from "orvela_mobile/framework/link";
import { MediaType } from "orvela_mobile/framework/media_type";
import type { ServerReply } from "orvela_mobile/platforms/types";
import { DeviceSorter } from "./device_sorter";

interface DeviceRecord {
  name?: string;
  type?: string;
  /** A group has its members in its feature, or behind its links. */
  features?: { name: string; members?: DeviceRecord[] }[];
  _links?: object;
}

interface DeviceListRecord {
  item_type?: MediaType;
  items?: DeviceRecord[];
}

/** In the order that the person chose. */
export function sortRecords(records: DeviceRecord[]): DeviceRecord[] {
  return sortByRecord(records, (record) => record);
}

/** A copy of a building's reply with no more than the first `count` devices of each list, groups included. */
export function shortenDeviceLists(reply: ServerReply, count: number): ServerReply {
  const child = listLinks<DeviceListRecord>(reply.result, "child").map((link) => {
    const { item_type, items } = link.data ?? {};
    if (item_type !== MediaType.DEVICE || !items) return link;
    const first = sortRecords(items).slice(0, count);
    return { ...link, data: { ...link.data, items: first.map((record) => shortenGroup(record, count)) } };
  });
  return { ...reply, result: { ...reply.result, _links: { ...reply.result?._links, child } } };
}

function shortenGroup(record: DeviceRecord, count: number): DeviceRecord {
  const { features, _links } = record;
  const members = listLinks<DeviceRecord>(record, "child");
  return {
    ...record,
    features: features?.map((feature) =>
      feature.members ? { ...feature, members: sortRecords(feature.members).slice(0, count) } : feature,
    ),
    _links:
      members.length > count
        ? { ..._links, child: sortByRecord(members, ({ data = {} }) => data).slice(0, count) }
        : _links,
  };
}

function sortByRecord<Entry>(entries: Entry[], getRecord: (entry: Entry) => DeviceRecord): Entry[] {
  const outlines = entries.map((entry) => {
    const { name, type, features } = getRecord(entry);
    const isGroup = type === "group" || features?.some((feature) => feature.name === "group") === true;
    return { entry, get: () => name, isGroup: () => isGroup };
  });
  return DeviceSorter.sort(outlines).map(({ entry }) => entry);
}
