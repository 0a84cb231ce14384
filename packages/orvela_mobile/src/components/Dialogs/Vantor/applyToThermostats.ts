import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Device } from "orvela_mobile/models/device";
import { Vantor } from "orvela_mobile/models/mixins/device_features";
import { getTexts } from "ov-components/Locales/getTexts";
import { applyToThermostats as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/applyToThermostats";
import { showVantorDevices } from "./VantorDevicesGroupsDialog";

interface ThermostatChange {
  /** The thermostat that the change was made on. */
  thermostat: Device;
  /** Whether others take the change too: "Apply fan mode to additional thermostats?" */
  question: string;
  /** Sends the change to the thermostats with these identifiers, without any to the one it was made on. */
  save: (identifiers?: string[]) => Promise<unknown>;
  /** The user wanted others to have it and then chose none. */
  onCancel?: () => void;
  isSavingSchedule?: boolean;
}

/** Asks whether other thermostats take a change too, and which, before it is saved. */
export function applyToThermostats({
  thermostat,
  question,
  save,
  onCancel,
  isSavingSchedule,
}: ThermostatChange) {
  const { no, yes } = getTexts(texts);
  // Thermostats are chosen by identifier: one that has none would be left out of its own change.
  if (!thermostat.hasFeature(Vantor) || !thermostat.get("device_identifier")) return void save();

  async function saveForMany(identifiers: string[]) {
    try {
      await save(identifiers);
    } finally {
      // The save answers for one thermostat; the pages of the others would open with what they had before. Asked for
      // any earlier, the account would bring the old values back.
      Dispatch("FAST_POPULATE_SESSION");
    }
  }

  showConfirmationDialog({
    message: question,
    cancelButtonText: no,
    confirmButtonText: yes,
    // Closing the question is a "No" as well.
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
