import { SSID } from "orvela_mobile/api/kv508";
import { InstructionalVideo } from "orvela_mobile/components/Wizard/InstructionalVideo";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import type { KV508WizardVideos } from "orvela_mobile/history/wizardArguments";
import { KV508Shared } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import type { Text } from "ov-components/Locales/Text";

interface Wizard {
  given: { wizardVideos: KV508WizardVideos };
}

/** Creates a step that describes one action at the thermostat, with a video. */
export const showAtThermostat =
  (clip: keyof KV508WizardVideos, text: Text, ...hints: Text[]) =>
  ({ given }: Wizard) => (
    <TextStep texts={[text]} values={{ ssid: SSID }} hints={[KV508Shared.thenContinue, ...hints]}>
      <InstructionalVideo src={given.wizardVideos[clip]} />
    </TextStep>
  );
