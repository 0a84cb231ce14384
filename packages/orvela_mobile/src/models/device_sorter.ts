import { Automation } from "./automation";
import { LocalSettings } from "./local_settings";
import { putFirst } from "./putFirst";

/** The part of `Device` that sorting needs. Importing `Device` itself would create an import cycle. */
interface Groupable {
  isGroup(): boolean;
}

interface Named {
  get(name: "name"): unknown;
}

const isDevice = (model: object): model is Groupable => "isGroup" in model;
const isGroup = (model: object) => isDevice(model) && model.isGroup();
const isSingleDevice = (model: object) => isDevice(model) && !model.isGroup();
const isAutomation = (model: object) => model instanceof Automation;

/** Sorts devices in the order that the user has chosen. */
export const DeviceSorter = {
  sort<M extends object>(models: Iterable<M>): M[] {
    const list = [...models];
    switch (LocalSettings.getDeviceSortOrder() as string) {
      case "name":
        return sortByName(list);
      case "default":
        return putFirst(list, isSingleDevice);
      case "groups-first":
        return putFirst(list, isGroup);
      default:
        return putFirst(list, isAutomation);
    }
  },
};

function sortByName<M extends object>(models: M[]): M[] {
  const nameOf = (model: M) => String((model as Named).get("name") ?? "").toLowerCase();
  return models.sort((a, b) => nameOf(a).localeCompare(nameOf(b)));
}
