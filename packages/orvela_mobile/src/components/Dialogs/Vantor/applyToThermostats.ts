import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Device } from "orvela_mobile/models/device";
import { Vantor } from "orvela_mobile/models/mixins/device_features";
import { getTexts } from "ov-components/Locales/getTexts";
import { applyToThermostats as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/applyToThermostats";
import { showVantorDevices } from "./VantorDevicesGroupsDialog";

interface ThermostatChange {
  /** The thermostat that the user has changed. */
  thermostat: Device;
  /** The question to the user, such as "Apply fan mode to additional thermostats?" */
  question: string;
  /** Saves the change on the thermostats with these identifiers, or without identifiers on `thermostat`. */
  save: (identifiers?: string[]) => Promise<unknown>;
  /** Called if the user closes the picker without choosing any thermostats. */
  onCancel?: () => void;
  isSavingSchedule?: boolean;
}

/** Asks whether a change should also apply to other thermostats, and to which, and then saves it. */
export function applyToThermostats({
  thermostat,
  question,
  save,
  onCancel,
  isSavingSchedule,
}: ThermostatChange) {
  const { no, yes } = getTexts(texts);
  // Changes only this thermostat if it has no identifier, since changes of several thermostats need identifiers.
  if (!thermostat.hasFeature(Vantor) || !thermostat.get("device_identifier")) return void save();

  async function saveForMany(identifiers: string[]) {
    try {
      await save(identifiers);
    } finally {
      // Reloads all thermostats, since the server's reply only updates the one on the page. Must come after the save,
      // or the old values would be loaded.
      Dispatch("FAST_POPULATE_SESSION");
    }
  }

  showConfirmationDialog({
    message: question,
    cancelButtonText: no,
    confirmButtonText: yes,
    // Changes only this thermostat if the user taps "No" or closes the dialog.
    onCancel: () => save(),
    onConfirm: () =>
      showVantorDevices({
        targetId: thermostat.get("id"),
        isSavingSchedule,
        onChoose: saveForMany,
        onCancel,
      }),
  });
}
