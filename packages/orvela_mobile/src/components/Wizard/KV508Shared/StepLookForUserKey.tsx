import { InstructionalVideo } from "orvela_mobile/components/Wizard/InstructionalVideo";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { KV508Shared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";

/** The step that shows where the thermostat displays the key that the user has to enter. */
export function StepLookForUserKey({ clip }: { clip: string }) {
  return (
    <TextStep texts={[texts.keyIsDisplayed, texts.keyIsNeeded]} hints={[texts.enterKeyNext]}>
      <InstructionalVideo src={clip} />
    </TextStep>
  );
}
