import { InstructionalVideo } from "orvela_mobile/components/Wizard/InstructionalVideo";
import { TextStep } from "orvela_mobile/components/Wizard/TextStep";
import { KV508Shared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";

/** The step that shows where the key appears on the thermostat. */
export function StepLookForUserKey({ clip }: { clip: string }) {
  return (
    <TextStep texts={[texts.keyIsDisplayed, texts.keyIsNeeded]} hints={[texts.enterKeyNext]}>
      <InstructionalVideo src={clip} />
    </TextStep>
  );
}
