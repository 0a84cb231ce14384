import { blockingSpinner } from "orvela_mobile/components/Controls/blockingSpinner";
import { runBusy } from "orvela_mobile/components/Controls/runBusy";
import { applyToThermostats } from "orvela_mobile/components/Dialogs/Vantor/applyToThermostats";
import { PageFrame, type PageFrameProps } from "orvela_mobile/components/PageFrame";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { usePollingPause } from "orvela_mobile/flux_like/usePollingHold";
import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import type { Device } from "orvela_mobile/models/device";
import { Button } from "ov-components/Button";
import { ButtonGroup } from "ov-components/ButtonGroup";
import { ThermostatEditPageFrame as texts } from "ov-components/Locales/sections/orvela_mobile/ThermostatEditPageFrame";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

export interface ThermostatEditPageFrameProps extends Omit<PageFrameProps, "buttons" | "hasDemoBanner"> {
  thermostat: Device;
  /**
   * The question about other thermostats, such as "Apply setpoints to additional thermostats?" Without a question, the
   * change only applies to `thermostat`.
   */
  question?: string;
  savingMessage: string;
  savedMessage: string;
  /** Validates the entered values. Shows an error and returns false if they can't be saved. */
  check?: () => boolean;
  /**
   * Whether the page only reports errors of the app itself, since the server's message about a failed request is
   * already shown. By default every failure also shows "Unexpected Error".
   */
  tellsOwnFailuresOnly?: boolean;
  /** Saves the values on the thermostats with these identifiers, or without identifiers on `thermostat`. */
  save: (identifiers?: string[]) => Promise<unknown>;
}

/**
 * The frame of a page whose changes can also be applied to other thermostats. Nothing is saved until the user taps
 * "Apply".
 */
export function ThermostatEditPageFrame({
  thermostat,
  question,
  savingMessage,
  savedMessage,
  check = () => true,
  tellsOwnFailuresOnly = false,
  save,
  children,
  ...page
}: ThermostatEditPageFrameProps) {
  const { cancel, apply, saveError } = useTexts(texts);
  usePollingPause();

  async function saveAndLeave(identifiers?: string[]) {
    const isStillHere = rememberPlace();
    try {
      await save(identifiers);
    } catch (failure) {
      if (!tellsOwnFailuresOnly) Dispatch("SHOW_TOAST", saveError);
      else if (failure instanceof Error) Dispatch("SHOW_TOAST", failure.message);
      return;
    }
    Dispatch("SHOW_TOAST", savedMessage);
    if (isStillHere()) history.goBack();
  }

  const saveBusily = (identifiers?: string[]) =>
    runBusy(blockingSpinner, savingMessage, () => saveAndLeave(identifiers));

  function applyChanges() {
    if (!check()) return;
    if (question) applyToThermostats({ thermostat, question, save: saveBusily });
    else saveBusily();
  }

  return (
    <PageFrame {...page} buttons={null} hasDemoBanner>
      {children}
      <div style={styles.buttons}>
        <ButtonGroup>
          <Button theme="ghost" onTap={history.goBack}>
            {cancel}
          </Button>
          <Button onTap={applyChanges}>{apply}</Button>
        </ButtonGroup>
      </div>
    </PageFrame>
  );
}

const styles = prefixStyles({
  buttons: {
    width: "14em",
    maxWidth: "80vw",
    margin: `1em auto calc(1em + ${Theme.Padding.SAFE_AREA_BOTTOM})`,
  },
});
