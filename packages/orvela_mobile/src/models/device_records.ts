/** Functions for the server's device records that haven't been parsed yet. */
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { listLinks } from "orvela_mobile/framework/link";
import { MediaType } from "orvela_mobile/framework/media_type";
import type { ServerReply } from "orvela_mobile/platforms/types";
import { DeviceSorter } from "./device_sorter";

/** A device record that hasn't been validated. Its fields may have any type. */
interface DeviceRecord {
  name?: unknown;
  type?: unknown;
  /** The features of the device. The members of a group are listed either in its "group" feature or in `_links`. */
  features?: unknown;
  _links?: object;
}

/** Sorts device records in the order that the user has chosen. Skips everything that isn't a record. */
export function sortRecords(records: unknown): DeviceRecord[] {
  return sortByRecord(listRecords(records), (record) => record);
}

/** Copies the server's reply for a building, with only the first `count` devices of the building and of each group. */
export function shortenDeviceLists(reply: ServerReply, count: number): ServerReply {
  const child = listLinks(reply.result, "child").map((link) => {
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
    features:
      features &&
      listRecords(features).map((feature) =>
        feature.members ? { ...feature, members: sortRecords(feature.members).slice(0, count) } : feature,
      ),
    _links:
      members.length > count
        ? { ..._links, child: sortByRecord(members, ({ data }) => data ?? {}).slice(0, count) }
        : _links,
  };
}

function sortByRecord<Entry>(entries: Entry[], getRecord: (entry: Entry) => DeviceRecord): Entry[] {
  const outlines = entries.map((entry) => {
    const { name, type, features } = getRecord(entry);
    const isGroup = type === "group" || listRecords(features).some((feature) => feature.name === "group");
    return { entry, get: () => name, isGroup: () => isGroup };
  });
  return DeviceSorter.sort(outlines).map(({ entry }) => entry);
}

/** Returns the items that are objects, or an empty list if the argument isn't a list. */
function listRecords(list: unknown): Record<string, unknown>[] {
  return Array.isArray(list) ? list.filter(isPlainMap) : [];
}
