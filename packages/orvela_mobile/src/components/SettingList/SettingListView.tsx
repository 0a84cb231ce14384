import { vantorMassageSettingLabels } from "orvela_mobile/components/Commercial/VantorMassageSettingLabels";
import { blockingSpinner } from "orvela_mobile/components/Controls/blockingSpinner";
import { runBusy } from "orvela_mobile/components/Controls/runBusy";
import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { applyToThermostats } from "orvela_mobile/components/Dialogs/Vantor/applyToThermostats";
import { Environment } from "orvela_mobile/environment";
import { useListChanges } from "orvela_mobile/flux_like/hooks";
import type { Device } from "orvela_mobile/models/device";
import type { Setting } from "orvela_mobile/models/setting";
import { SettingListView as texts } from "ov-components/Locales/sections/orvela_mobile/SettingListView";
import { VantorMassageSettingLabels as occupancyTexts } from "ov-components/Locales/sections/orvela_mobile/VantorMassageSettingLabels";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { Section } from "ov-components/Section";
import { type Setting as Row, SettingList } from "ov-components/SettingList";
import { useReducer } from "react";

/** The types of settings for which the app offers to apply a change to other thermostats too. */
const SHARED_TYPES = [
  "fan_mode",
  "system_mode",
  "scheduling_enabled",
  "emergency_heat",
  "dehumidify",
  "humidify",
];

const getId = (setting: Setting) => setting.get("type") ?? setting.cid;

/** Matches the values of options that only describe the current state. Choosing such an option has no effect. */
const CURRENT_STATE = /^vantor_default/;

/** The list of a device's settings. Changes are saved immediately. */
export function SettingListView({ device }: { device: Device }) {
  const settings = device.get("settings");
  const { applyToAdditionalStatsTemplate } = useTexts(texts);
  const occupancyWords = useTexts(occupancyTexts);
  useListChanges(settings);
  // Renders the list again, which moves a toggle back to its old value if the user cancels the change.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  if (settings.length === 0) return null;

  function describe(setting: Setting): Row {
    const { type = "", title = "", value } = setting.attributes;
    const options = setting.getOptions().map((option) => ({
      ...option,
      dialogMessage: option.dialog_message,
      cancelByDefault: option.cancel_by_default,
    }));
    // Recognises the setting "Occupancy" also by its type, since the server may translate the title.
    const isOccupancy = type === "vantor_timed_override" || title === "Occupancy";
    return {
      id: getId(setting),
      label: title,
      value: setting.findOption()?.value ?? value,
      options: isOccupancy ? vantorMassageSettingLabels(options, occupancyWords) : options,
      isVantor: Environment.isCommercial(),
      showConfirmationDialog,
    };
  }

  function change({ id }: Row, value: NonNullable<Row["value"]>) {
    const setting = settings.find((each) => getId(each) === id);
    if (!setting || CURRENT_STATE.test(String(value))) return;
    // Saves a setting's new value. Afterwards the setting's row shows the value that the device really has.
    const save = (identifiers?: string[]) =>
      runBusy(blockingSpinner, setting.getDescriptionsForChange(value).presentParticiple, () =>
        // Ignores the refusal of a change, so that the user's choice isn't sent as an error report.
        setting.saveValue(value, device, identifiers).catch(() => {}),
      );
    if (!SHARED_TYPES.includes(setting.get("type") ?? "")) return void save();
    const label = (setting.getName() ?? "").toLowerCase();
    applyToThermostats({
      thermostat: device,
      question: template(applyToAdditionalStatsTemplate, { label }),
      save,
      onCancel: redraw,
    });
  }

  return (
    <Section>
      <SettingList settings={[...settings].map(describe)} onChange={change} />
    </Section>
  );
}
