import { Automation } from "./automation";
import { LocalSettings } from "./local_settings";
import { putFirst } from "./putFirst";

/** Devices bring this; their class itself would close a ring of imports. */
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

/** Puts the tiles of a dashboard into the order that the person chose. */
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
