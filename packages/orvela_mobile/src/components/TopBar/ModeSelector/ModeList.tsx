import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useListChanges } from "orvela_mobile/flux_like/hooks";
import type { ModeCollection } from "orvela_mobile/models/mode_collection";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { getTexts } from "ov-components/Locales/getTexts";
import { ModeSelector as texts } from "ov-components/Locales/sections/orvela_mobile/ModeSelector";
import { template } from "ov-components/Locales/template";
import { DumbModeList } from "./DumbModeList";

interface ModeListProps {
  modesCollection: ModeCollection;
  /** Called after the mode was changed, and also after a failure. */
  onFinished: () => void;
}

/** A list of a building's modes. A tap on a mode activates it. */
export function ModeList({ modesCollection, onFinished }: ModeListProps) {
  useListChanges(modesCollection);

  const changeMode = (id: string | number) => {
    const mode = modesCollection.get(id);
    if (!mode) return;
    Dispatch(
      "RUN_PROMISE_WITH_SPINNER",
      () => modesCollection.setActiveMode(mode).finally(onFinished),
      template(getTexts(texts).settingModeTemplate, { mode: mode.get("name") ?? "" }),
    );
  };

  return (
    <DumbModeList
      modes={modesCollection.map((mode) => ({
        id: mode.get("id") ?? mode.cid,
        name: mode.get("name") ?? "",
        icon: parseIconsFromServer(mode.get("icon"))[0]?.element,
        isSelected: mode.get("enabled"),
      }))}
      onModeSelected={changeMode}
    />
  );
}
